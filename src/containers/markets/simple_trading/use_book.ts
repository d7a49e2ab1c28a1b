import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { blockScreenUntil } from '@/actions/market_data/block_screen_until';
import { followBook } from '@/actions/market_data/order_book';
import { isOwnEvent } from '@/actions/orders/order_events';
import { showRejection } from '@/actions/orders/rejections';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { WebSocketManager } from '@/services/web_socket_manager';
import { useStores } from '@/stores/context';
import type { Level2Book } from '@/stores/level2_book';

/** Returns the order book of an instrument, and keeps it up to date while the screen is focused. */
export function useBook(instrumentId: number | undefined): Level2Book | undefined {
  const appStore = useStores();
  const navigation = useAppNavigation();
  const { isSocketSessionConnected } = appStore.authStore;
  const [followed, setFollowed] = useState<{ instrumentId: number; book: Level2Book }>();

  useFocusEffect(
    useCallback(() => {
      if (!instrumentId) return;
      const { book, release } = followBook(appStore, instrumentId);
      setFollowed({ instrumentId, book });
      return () => {
        const released = release();
        if (!navigation.isFocused() && appStore.authStore.isAuthorized)
          void blockScreenUntil(appStore, released);
      };
    }, [appStore, instrumentId, navigation]),
  );

  // Shows a message if the engine refuses an order. `onMessage` must be set again for each connection. It isn't removed
  // when the user leaves the screen, because the engine can still refuse an order afterwards.
  useFocusEffect(
    useCallback(() => {
      if (!isSocketSessionConnected) return;
      WebSocketManager.setHandlers({
        onMessage: ({ method, data }) =>
          method === 'NewOrderRejectEvent' && isOwnEvent(appStore, data) && showRejection(data),
      });
    }, [appStore, isSocketSessionConnected]),
  );

  return followed?.instrumentId === instrumentId ? followed?.book : undefined;
}
