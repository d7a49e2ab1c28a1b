import { runInAction } from 'mobx';
import { useEffect, useState } from 'react';
import type { MarketRow } from '@/services/market_row';
import { RestApiService } from '@/services/rest_api_service';
import { TradingManager } from '@/services/trading_manager';
import { useStores } from '@/stores/context';

/** The markets as they stand when the screen opens; their prices then go on in the store. */
export function useMarkets(): MarketRow[] {
  const { marketStore } = useStores();
  const [rows, setRows] = useState<MarketRow[]>([]);

  useEffect(() => {
    RestApiService.marketsApi.marketsGetMarketsForMobileApp().then(
      (reply) => {
        if (!reply) return;
        setRows(reply.data);
        runInAction(() => {
          marketStore.setMarketsMobile(reply.data);
          marketStore.setChartData(TradingManager.getChartsDataFromMarkets(reply.data));
        });
      },
      () => undefined, // the back-end client has reported it; prices come from the engine as well
    );
  }, [marketStore]);

  return rows;
}
