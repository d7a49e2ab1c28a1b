import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { QOVA_CONFIG } from '@/config/qova_config';
import { OmsService } from '@/services/oms_service';
import { type Level1Map, transformLvl1 } from '@/services/trading/level1';
import { WebSocketManager } from '@/services/web_socket_manager';
import { useStores } from '@/stores/context';
import { LatestReply } from '@/stores/latest_reply';

const POLL_MS = 10_000;

/** The engine's prices, renewed while the tab is in front; the positions come along whenever that changes. */
export function useMarketSummary(): Level1Map {
  const isFocused = useIsFocused();
  const { accountId, getAccountPosition } = useStores().userStore;
  const [summary, setSummary] = useState<Level1Map>(new Map());

  useEffect(() => {
    const replies = new LatestReply();
    const load = () => {
      const acceptReply = replies.startRequest();
      loadSummary().then(
        (prices) => {
          // A hidden tab doesn't render new prices. It requests them again when it returns to the front.
          if (isFocused && acceptReply()) setSummary(prices);
        },
        () => undefined, // the next one tries again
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

async function loadSummary(): Promise<Level1Map> {
  const records = await WebSocketManager.request('GetLevel1Summary', { OMSId: QOVA_CONFIG.apConfig.omsId });
  const configured = OmsService.instrumentsListById;
  return transformLvl1(records.filter(({ InstrumentId }) => configured.has(InstrumentId)));
}
