import { runInAction } from 'mobx';
import { useEffect, useState } from 'react';
import { markets } from '@/services/asked_ahead';
import type { MarketRow } from '@/services/market_row';
import { TradingManager } from '@/services/trading_manager';
import { useStores } from '@/stores/context';

/** As long as the gateway takes to be tried again: prices and tape come back together. */
const RETRY_MS = 5000;

/** The markets as they stand when the screen opens; their prices then go on in the store. */
export function useMarkets(): MarketRow[] {
  const { marketStore } = useStores();
  const [rows, setRows] = useState<MarketRow[]>([]);

  useEffect(() => {
    let isMounted = true;
    let timer: ReturnType<typeof setTimeout>;
    const load = async () => {
      const listed = await markets.take().catch(() => undefined);
      if (!isMounted) return;
      if (!listed) {
        timer = setTimeout(load, RETRY_MS);
        return;
      }
      setRows(listed);
      runInAction(() => {
        marketStore.setMarketsMobile(listed);
        marketStore.setChartData(TradingManager.getChartsDataFromMarkets(listed));
      });
    };
    void load();
    return () => {
      isMounted = false;
      clearTimeout(timer);
    };
  }, [marketStore]);

  return rows;
}
