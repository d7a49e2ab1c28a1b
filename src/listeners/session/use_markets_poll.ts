import { FIREBASE_CONFIG } from '@/config/keys';
import { QOVA_CONFIG } from '@/config/qova_config';
import { remoteFlags } from '@/platform/remote_flags';
import { TradingManager } from '@/services/trading_manager';
import { WebSocketManager } from '@/services/web_socket_manager';
import { useStores } from '@/stores/context';
import { usePricePoll } from '../use_price_poll';

/** Reloads the market list regularly while the gateway is connected. */
export function useMarketsPoll() {
  const { marketStore, userStore } = useStores();

  usePricePoll(async () => {
    const records = await WebSocketManager.request('GetLevel1Summary', {
      OMSId: QOVA_CONFIG.apConfig.omsId,
    });
    const instruments = QOVA_CONFIG.getInstruments();
    const isMidPrice = remoteFlags.isOn(FIREBASE_CONFIG.IS_AVERAGE_PRICE);
    const favorites = userStore.userData?.favoriteInstruments ?? [];
    marketStore.setMarketsMobile(
      TradingManager.getMarketsFromSummary(records, instruments, favorites, isMidPrice),
    );
  });
}
