import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ALPHAPOINT_CONFIG } from '@/config/alphapoint_config';
import { QOVA_CONFIG } from '@/config/qova_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import type { Level2Row } from '@/services/level2_row';
import { transformLvl2 } from '@/services/trading/book';
import { WebSocketManager } from '@/services/web_socket_manager';
import { useStores } from '@/stores/context';
import type { RejectEvent } from './rejections';

const { SubscribeLevel2, UnsubscribeLevel2, Level2UpdateEvent, NewOrderRejectEvent } = ALPHAPOINT_CONFIG;

const DEPTH = 50;
const NO_LEVELS: readonly Level2Row[] = [];

/** The order book of an instrument, live while the screen is in front; empty until the engine has sent it. */
export function useBook(
  instrumentId: number | undefined,
  tellRejection: (event?: RejectEvent) => void,
): readonly Level2Row[] {
  const { authStore, tradingStore, utilsStore } = useStores();
  const navigation = useAppNavigation();
  const { isSocketSessionConnected } = authStore;
  /** Whose book the store holds. */
  const [known, setKnown] = useState<number>();

  // The engine forgets its listeners with the connection. Until it has sent the book anew the last one stays.
  useFocusEffect(
    useCallback(() => {
      if (!instrumentId || !isSocketSessionConnected) return;
      let isFollowed = true;
      // stays when the screen is left: an order may still be refused then
      WebSocketManager.setHandlers({
        onMessage({ method, data }) {
          if (method === NewOrderRejectEvent) tellRejection(data);
          if (!isFollowed || !Array.isArray(data)) return;
          if (method !== SubscribeLevel2 && method !== Level2UpdateEvent) return;
          const rows = transformLvl2(data).filter((row) => row.ProductPairCode === instrumentId);
          if (data.length && !rows.length) return;
          if (method === Level2UpdateEvent) return tradingStore.updateLvl2Data(rows);
          tradingStore.setLvl2Data(rows);
          setKnown(instrumentId);
        },
      });
      const request = { OMSId: QOVA_CONFIG.apConfig.omsId, InstrumentId: instrumentId, Depth: DEPTH };
      WebSocketManager.request(SubscribeLevel2, request).catch(() => {
        if (isFollowed && authStore.isSocketSessionConnected) setKnown(undefined); // nothing has a price then
      });
      return () => {
        isFollowed = false;
      };
    }, [instrumentId, isSocketSessionConnected, tellRejection, authStore, tradingStore]),
  );

  useFocusEffect(
    useCallback(
      () => () => {
        setKnown(undefined);
        tradingStore.setLvl2Data([]);
        if (!instrumentId || !authStore.isSocketSessionConnected) return;
        const isLeft = !navigation.isFocused() && authStore.isAuthorized;
        if (isLeft) utilsStore.setIsAppBlocked(true);
        const request = { OMSId: QOVA_CONFIG.apConfig.omsId, InstrumentId: instrumentId };
        WebSocketManager.request(UnsubscribeLevel2, request)
          .catch(() => undefined) // its rows are dropped
          .finally(() => isLeft && utilsStore.setIsAppBlocked(false));
      },
      [instrumentId, authStore, tradingStore, utilsStore, navigation],
    ),
  );

  return known === instrumentId ? tradingStore.lvl2Data : NO_LEVELS;
}
