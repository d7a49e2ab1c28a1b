import { useEffect, useRef, useState } from 'react';
import type { CandleData } from '@/components/charts/advanced_chart/chart_scale';
import { useLatest } from '@/listeners/use_latest';
import { failureText } from '@/services/failure_text';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AnyText } from '@/translations';
import { type ChartChoice, candlesOf, historyRequest, withTicker } from './ticker_loading';

type Market = {
  instrumentId: number;
  isSocketSessionConnected: boolean;
  /** Covers the app while the person waits for what they chose. */
  cover?: (isCovered: boolean) => void;
};

type Known = { instrumentId: number; candles: readonly CandleData[]; problem?: AnyText };

/** Nothing that is known of one market passes for another's. */
const ofMarket = (known: Known, instrumentId: number): Known =>
  known.instrumentId === instrumentId ? known : { instrumentId, candles: [] };

const nothing = () => undefined;

/** A market's candles, the newest of which grows. They are read anew in each engine session. */
export function useTickerHistory(market: Market, choice: ChartChoice) {
  const { instrumentId, isSocketSessionConnected } = market;
  const [known, setKnown] = useState<Known>({ instrumentId, candles: [] });
  const [tries, setTries] = useState(0);
  const chosen = useRef('');
  /** Settles once the ticker before has ended. The engine ends a market's ticker, whichever of them is meant. */
  const ended = useRef(Promise.resolve<unknown>(undefined));
  const cover = useLatest((isCovered: boolean) => market.cover?.(isCovered));

  const { value, interval, isCandle } = choice;
  useEffect(() => {
    if (!isSocketSessionConnected) return;
    const request = historyRequest(instrumentId, { value, interval, isCandle });
    const { OMSId, InstrumentId } = request;
    let isCurrent = true;
    let release: () => void = nothing;

    const follow = () =>
      WebSocketManager.subscribe('TickerDataUpdateEvent', ({ data: { method, data } }) => {
        const [ticker] = method === 'TickerDataUpdateEvent' ? data : [];
        if (ticker) setKnown((now) => ({ ...now, candles: withTicker(now.candles, ticker) }));
      });
    const load = async () => {
      setKnown((now) => ({ ...now, problem: undefined }));
      await ended.current;
      if (!isCurrent) return;
      const ticker = { OMSId, InstrumentId, Interval: request.Interval, IncludeLastCount: 0 };
      await WebSocketManager.request('SubscribeTicker', ticker);
      const rows = await WebSocketManager.request('GetTickerHistory', request);
      if (!isCurrent) return;
      setKnown({ instrumentId, candles: candlesOf(rows, value) });
      release = follow();
    };
    const key = `${instrumentId} ${value} ${request.Interval} ${tries}`;
    if (key !== chosen.current) cover(true); // not when only the session is new
    chosen.current = key;
    load()
      .catch((failure) => {
        if (isCurrent) setKnown((now) => ({ ...ofMarket(now, instrumentId), problem: failureText(failure) }));
      })
      .finally(() => isCurrent && cover(false));

    return () => {
      isCurrent = false;
      release();
      cover(false);
      // now or not at all: later it would end somebody else's
      const end = { OMSId, InstrumentId };
      ended.current = WebSocketManager.request('UnsubscribeTicker', end, () => false).catch(nothing);
    };
  }, [instrumentId, isSocketSessionConnected, value, interval, isCandle, tries]);

  return { ...ofMarket(known, instrumentId), reload: () => setTries(tries + 1) };
}
