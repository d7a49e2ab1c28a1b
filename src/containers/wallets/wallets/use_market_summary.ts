import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { QOVA_CONFIG } from '@/config/qova_config';
import { useLatest } from '@/listeners/use_latest';
import { usePricePoll } from '@/listeners/use_price_poll';
import { OmsService } from '@/services/oms_service';
import { type Level1Map, transformLvl1 } from '@/services/trading/level1';
import { WebSocketManager } from '@/services/web_socket_manager';
import { useStores } from '@/stores/context';
import { LatestReply } from '@/stores/latest_reply';

/**
 * Returns the best prices of all markets. They are refreshed every 10 seconds while the wallets tab is open. The
 * account's balances are refreshed when the user opens or leaves the tab.
 */
export function useMarketSummary(): Level1Map {
  const isFocused = useIsFocused();
  const { accountId, getAccountPosition } = useStores().userStore;
  const [summary, setSummary] = useState<Level1Map>(new Map());

  const [replies] = useState(() => new LatestReply());
  const load = useLatest(async () => {
    const acceptReply = replies.startRequest();
    const prices = await fetchSummary();
    // Ignore the prices while the wallets tab is hidden, to avoid a re-render. The tab requests new prices when the user
    // returns.
    if (isFocused && acceptReply()) setSummary(prices);
  });

  useEffect(() => {
    getAccountPosition(accountId);
    load().catch(() => undefined);
  }, [isFocused, accountId, getAccountPosition, load]);
  usePricePoll(load, isFocused);

  return summary;
}

async function fetchSummary(): Promise<Level1Map> {
  const records = await WebSocketManager.request('GetLevel1Summary', { OMSId: QOVA_CONFIG.apConfig.omsId });
  const configured = OmsService.instrumentsListById;
  return transformLvl1(records.filter(({ InstrumentId }) => configured.has(InstrumentId)));
}
