import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { QOVA_CONFIG } from '@/config/qova_config';
import { useForegroundReturn } from '@/listeners/use_foreground_return';
import { useLatest } from '@/listeners/use_latest';
import { usePricePoll } from '@/listeners/use_price_poll';
import { OmsService } from '@/services/oms_service';
import { type Level1Map, transformLvl1 } from '@/services/trading/level1';
import { WebSocketManager } from '@/services/web_socket_manager';
import { useStores } from '@/stores/context';

/**
 * Returns the best prices of all markets. They are refreshed every 10 seconds while the wallets tab is open. Prices and
 * balances are also refreshed when the user opens or leaves the tab, or returns to the app.
 */
export function useMarketSummary(): Level1Map {
  const isFocused = useIsFocused();
  const { accountId, getAccountPosition } = useStores().userStore;
  const [summary, setSummary] = useState<Level1Map>(new Map());

  // Ignore the prices while the wallets tab is hidden, to avoid a re-render. The tab requests new prices when the user
  // returns.
  const show = useLatest((prices: Level1Map) => {
    if (isFocused) setSummary(prices);
  });
  const loadPrices = usePricePoll(async () => show(await fetchSummary()), isFocused);

  const refresh = useLatest(() => {
    getAccountPosition(accountId);
    loadPrices();
  });
  useEffect(refresh, [isFocused, accountId, refresh]);
  useForegroundReturn(() => {
    if (isFocused) refresh();
  });

  return summary;
}

async function fetchSummary(): Promise<Level1Map> {
  const records = await WebSocketManager.request('GetLevel1Summary', { OMSId: QOVA_CONFIG.apConfig.omsId });
  const configured = OmsService.instrumentsListById;
  return transformLvl1(records.filter(({ InstrumentId }) => configured.has(InstrumentId)));
}
