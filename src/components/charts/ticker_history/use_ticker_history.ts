import { useEffect, useRef, useState } from 'react';
import { ALPHAPOINT_CONFIG } from '@/config/alphapoint_config';
import { useLatest } from '@/listeners/use_latest';
import { failureText } from '@/services/failure_text';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AnyText } from '@/translations';
import type { CandleData } from '../advanced_chart/chart_scale';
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

const { TickerDataUpdateEvent } = ALPHAPOINT_CONFIG;
const nothing = () => undefined;

/** A market's candles, the newest of which grows. They are read anew in each engine session. */
export function useTickerHistory(market: Market, choice: ChartChoice) {
  const { instrumentId, isSocketSessionConnected } = market;
  const [known, setKnown] = useState<Known>({ instrumentId, candles: [] });
  const [tries, setTries] = useState(0);
  const chosen = useRef('');
  const cover = useLatest((isCovered: boolean) => market.cover?.(isCovered));

  const { value, interval, isCandle } = choice;
  useEffect(() => {
    if (!isSocketSessionConnected) return;
    const request = historyRequest(instrumentId, { value, interval, isCandle });
    const { OMSId, InstrumentId } = request;
    let isCurrent = true;

    const load = async () => {
      setKnown((now) => ({ ...now, problem: undefined }));
      const ticker = { OMSId, InstrumentId, Interval: request.Interval, IncludeLastCount: 0 };
      await WebSocketManager.request('SubscribeTicker', ticker);
      const rows = await WebSocketManager.request('GetTickerHistory', request);
      if (isCurrent && Array.isArray(rows)) setKnown({ instrumentId, candles: candlesOf(rows, value) });
    };
    const key = `${instrumentId} ${value} ${request.Interval} ${tries}`;
    if (key !== chosen.current) cover(true); // not when only the session is new
    chosen.current = key;
    load()
      .catch((failure) => {
        if (isCurrent) setKnown((now) => ({ ...ofMarket(now, instrumentId), problem: failureText(failure) }));
      })
      .finally(() => isCurrent && cover(false));

    const release = WebSocketManager.subscribe(TickerDataUpdateEvent, ({ data: { method, data } }) => {
      if (method !== TickerDataUpdateEvent || !Array.isArray(data) || !data[0]) return;
      setKnown((now) => {
        const known = ofMarket(now, instrumentId);
        return { ...known, candles: withTicker(known.candles, data[0]) };
      });
    });
    return () => {
      isCurrent = false;
      release();
      cover(false);
      // now or not at all: later it would end somebody else's
      WebSocketManager.request('UnsubscribeTicker', { OMSId, InstrumentId }, () => false).catch(nothing);
    };
  }, [instrumentId, isSocketSessionConnected, value, interval, isCandle, tries]);

  return { ...ofMarket(known, instrumentId), reload: () => setTries(tries + 1) };
}
