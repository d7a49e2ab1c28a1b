import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { QOVA_CONFIG } from '@/config/qova_config';
import { OmsService } from '@/services/oms_service';
import { type Level1Map, transformLvl1 } from '@/services/trading/level1';
import { WebSocketManager } from '@/services/web_socket_manager';
import { useStores } from '@/stores/context';
import { LatestReply } from '@/stores/latest_reply';

const POLL_MS = 10_000;

/**
 * Returns the best prices of all markets. They are refreshed every 10 seconds while the wallets tab is open. The
 * account's balances are refreshed when the user opens or leaves the tab.
 */
export function useMarketSummary(): Level1Map {
  const isFocused = useIsFocused();
  const { accountId, getAccountPosition } = useStores().userStore;
  const [summary, setSummary] = useState<Level1Map>(new Map());

  useEffect(() => {
    const replies = new LatestReply();
    const load = () => {
      const acceptReply = replies.startRequest();
      fetchSummary().then(
        (prices) => {
          // Ignore the prices while the wallets tab is hidden, to avoid a re-render. The tab requests new prices when
          // the user returns.
          if (isFocused && acceptReply()) setSummary(prices);
        },
        () => undefined, // A failed request isn't repeated, because the next one follows within seconds.
      );
    };
    getAccountPosition(accountId);
    load();
    if (!isFocused) return;
    const timer = setInterval(() => {
      if (WebSocketManager.connected) load();
    }, POLL_MS);
    return () => clearInterval(timer);
  }, [isFocused, accountId, getAccountPosition]);

  return summary;
}

async function fetchSummary(): Promise<Level1Map> {
  const records = await WebSocketManager.request('GetLevel1Summary', { OMSId: QOVA_CONFIG.apConfig.omsId });
  const configured = OmsService.instrumentsListById;
  return transformLvl1(records.filter(({ InstrumentId }) => configured.has(InstrumentId)));
}
