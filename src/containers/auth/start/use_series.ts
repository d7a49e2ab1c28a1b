import { useEffect, useState } from 'react';
import type { Series } from '@/components/charts/range_chart/graph';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { InstrumentConfig } from '@/config/web_config';
import { useForegroundReturn } from '@/listeners/use_foreground_return';
import { WebSocketManager } from '@/services/web_socket_manager';
import { loadSeries } from './load_series';

/** When the app returns to the foreground, charts that are older than this are loaded again. In ms. */
const MAX_AGE = 10 * 60_000;

/**
 * Loads the price charts of all instruments once `isWanted` is true. Returns a map to which each chart is added as soon
 * as it has loaded completely.
 */
export function useSeries(
  instruments: readonly InstrumentConfig[],
  isWanted: boolean,
): ReadonlyMap<number, Series[]> {
  const [charts, setCharts] = useState<ReadonlyMap<number, Series[]>>(new Map());
  const [requestedAt, setRequestedAt] = useState(Date.now);
  useForegroundReturn(() => {
    if (Date.now() - requestedAt > MAX_AGE) setRequestedAt(Date.now());
  });

  useEffect(() => {
    if (!isWanted) return;
    let isMounted = true;
    const { omsId } = QOVA_CONFIG.apConfig;
    WebSocketManager.request('GetLevel1Summary', { OMSId: omsId }).catch(() => undefined);
    for (const { instrumentId } of instruments) {
      void loadSeries(instrumentId, () => isMounted).then((series) => {
        if (isMounted) setCharts((before) => new Map(before).set(instrumentId, series));
      });
    }
    return () => {
      isMounted = false;
    };
  }, [instruments, isWanted, requestedAt]);

  return charts;
}
