/*
 * Loads the market list when the screen mounts and passes it on twice: to local state for the
 * caller, and to the market store as rows and chart data. Failed loads are repeated until one
 * succeeds or the screen goes.
 */
import { useEffect, useState } from 'react';
import { scheduleRetry } from '@/actions/retry';
import type { MarketRow } from '@/services/market_row';
import { markets } from '@/services/prefetch';
import { TradingManager } from '@/services/trading_manager';
import { useStores } from '@/stores/context';

/**
 * Returns the markets with their prices at the time when the screen opened. The market store contains the current
 * prices.
 */
export function useMarkets(): MarketRow[] {
  const appStore = useStores();
  const [rows, setRows] = useState<MarketRow[]>([]);

  useEffect(() => {
    const { marketStore } = appStore;
    let isMounted = true;
    let cancelRetry: (() => void) | undefined;
    const load = async (attempt = 1) => {
      const listed = await markets.get().catch(() => undefined);
      // After unmounting, a late reply must neither fill the store nor schedule another attempt.
      if (!isMounted) return;
      // Only a missing list is retried. An empty one counts as an answer.
      if (!listed) {
        cancelRetry = scheduleRetry(appStore, attempt, () => load(attempt + 1));
        return;
      }
      setRows(listed);
      marketStore.setChartData(TradingManager.getChartsDataFromMarkets(listed));
      marketStore.setMarketsMobile(listed);
    };
    void load();
    return () => {
      isMounted = false;
      cancelRetry?.();
    };
  }, [appStore]);

  return rows;
}
