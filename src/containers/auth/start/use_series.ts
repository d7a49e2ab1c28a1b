import { useEffect, useState } from 'react';
import type { Series } from '@/components/charts/range_chart/graph';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { InstrumentConfig } from '@/config/web_config';
import { WebSocketManager } from '@/services/web_socket_manager';
import { loadSeries } from './load_series';

/**
 * Loads the price charts of all instruments once, as soon as `isWanted` is true. Returns a map to which each chart is
 * added when it has loaded completely.
 */
export function useSeries(
  instruments: readonly InstrumentConfig[],
  isWanted: boolean,
): ReadonlyMap<number, Series[]> {
  const [charts, setCharts] = useState<ReadonlyMap<number, Series[]>>(new Map());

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
  }, [instruments, isWanted]);

  return charts;
}
