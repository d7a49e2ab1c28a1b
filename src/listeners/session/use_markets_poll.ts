import { useEffect } from 'react';
import { FIREBASE_CONFIG } from '@/config/keys';
import { QOVA_CONFIG } from '@/config/qova_config';
import { remoteFlags } from '@/platform/remote_flags';
import { TradingManager } from '@/services/trading_manager';
import { WebSocketManager } from '@/services/web_socket_manager';
import { useStores } from '@/stores/context';

const POLL_MS = 10_000;

/** Reloads the market list regularly while the gateway is connected. */
export function useMarketsPoll() {
  const { marketStore } = useStores();

  useEffect(() => {
    const poll = async () => {
      if (!WebSocketManager.connected) return;
      const records = await WebSocketManager.request('GetLevel1Summary', {
        OMSId: QOVA_CONFIG.apConfig.omsId,
      });
      const instruments = QOVA_CONFIG.getInstruments();
      const isMidPrice = remoteFlags.isOn(FIREBASE_CONFIG.IS_AVERAGE_PRICE);
      marketStore.setMarketsMobile(TradingManager.getMarketsFromSummary(records, instruments, isMidPrice));
    };
    // A failed request is ignored, because the market list is soon requested again.
    const timer = setInterval(() => poll().catch(() => undefined), POLL_MS);
    return () => clearInterval(timer);
  }, [marketStore]);
}
