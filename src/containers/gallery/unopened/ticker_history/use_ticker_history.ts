import { useEffect, useRef, useState } from 'react';
import type { CandleData } from '@/containers/gallery/unopened/advanced_chart/chart_scale';
import { useLatest } from '@/listeners/use_latest';
import { failureText } from '@/services/failure_text';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AnyText } from '@/translations';
import { applyTicker, type ChartChoice, createHistoryRequest, parseCandles } from './ticker_loading';

type Market = {
  instrumentId: number;
  isSocketSessionConnected: boolean;
  /**
   * Blocks or unblocks the app. The app is blocked from the moment when the user chooses a chart until this chart has
   * loaded.
   */
  setBlocked?: (isBlocked: boolean) => void;
};

type Known = { instrumentId: number; candles: readonly CandleData[]; problem?: AnyText };

/** Returns the loaded candles, or none if they belong to a market other than the current one. */
const selectMarket = (known: Known, instrumentId: number): Known =>
  known.instrumentId === instrumentId ? known : { instrumentId, candles: [] };

const nothing = () => undefined;

/**
 * Returns the candles of a market and keeps the latest one up to date. Loads all candles again after each reconnection.
 */
export function useTickerHistory(market: Market, choice: ChartChoice) {
  const { instrumentId, isSocketSessionConnected } = market;
  const [known, setKnown] = useState<Known>({ instrumentId, candles: [] });
  const [tries, setTries] = useState(0);
  const lastRequest = useRef('');
  /**
   * Settles when the previous subscription has ended. The next subscription must wait for this, because the request to
   * unsubscribe ends every subscription to the same market.
   */
  const unsubscribed = useRef(Promise.resolve<unknown>(undefined));
  const setBlocked = useLatest((isBlocked: boolean) => market.setBlocked?.(isBlocked));

  const { value, interval, isCandle } = choice;
  useEffect(() => {
    if (!isSocketSessionConnected) return;
    const request = createHistoryRequest(instrumentId, { value, interval, isCandle });
    const { OMSId, InstrumentId } = request;
    let isCurrent = true;
    let release: () => void = nothing;

    const follow = () =>
      WebSocketManager.subscribe('TickerDataUpdateEvent', ({ data: { method, data } }) => {
        const [ticker] = method === 'TickerDataUpdateEvent' ? data : [];
        if (ticker) setKnown((now) => ({ ...now, candles: applyTicker(now.candles, ticker) }));
      });
    const load = async () => {
      setKnown((now) => ({ ...now, problem: undefined }));
      await unsubscribed.current;
      if (!isCurrent) return;
      const ticker = { OMSId, InstrumentId, Interval: request.Interval, IncludeLastCount: 0 };
      await WebSocketManager.request('SubscribeTicker', ticker);
      const rows = await WebSocketManager.request('GetTickerHistory', request);
      if (!isCurrent) return;
      setKnown({ instrumentId, candles: parseCandles(rows, value) });
      release = follow();
    };
    const key = `${instrumentId} ${value} ${request.Interval} ${tries}`;
    if (key !== lastRequest.current) setBlocked(true); // reloading the chart after a reconnection doesn't block the app
    lastRequest.current = key;
    load()
      .catch((failure) => {
        if (isCurrent)
          setKnown((now) => ({ ...selectMarket(now, instrumentId), problem: failureText(failure) }));
      })
      .finally(() => isCurrent && setBlocked(false));

    return () => {
      isCurrent = false;
      release();
      setBlocked(false);
      // Don't queue the request to unsubscribe while offline. It would be sent after reconnecting and end the chart's
      // new subscription.
      const end = { OMSId, InstrumentId };
      unsubscribed.current = WebSocketManager.request('UnsubscribeTicker', end, () => false).catch(nothing);
    };
  }, [instrumentId, isSocketSessionConnected, value, interval, isCandle, tries]);

  return { ...selectMarket(known, instrumentId), reload: () => setTries(tries + 1) };
}
