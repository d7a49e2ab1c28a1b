import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { blockScreenUntil } from '@/actions/market_data/block_screen_until';
import { followBook } from '@/actions/market_data/order_book';
import { listenForRejections } from '@/actions/orders/rejections';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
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

  // Shows a message if the engine rejects an order. Doesn't stop when the user leaves the screen, because the engine
  // can still reject an order afterwards.
  useFocusEffect(
    useCallback(() => {
      if (isSocketSessionConnected) listenForRejections(appStore);
    }, [appStore, isSocketSessionConnected]),
  );

  return followed?.instrumentId === instrumentId ? followed?.book : undefined;
}
