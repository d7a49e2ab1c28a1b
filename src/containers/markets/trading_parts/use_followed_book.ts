import { useEffect, useState } from 'react';
import { followBook, getFollowedBook } from '@/actions/market_data/order_book';
import { useStores } from '@/stores/context';
import type { Level2Book } from '@/stores/level2_book';

/**
 * Returns an instrument's order book, and keeps it up to date until the component unmounts. Screens that show the same
 * instrument share one subscription.
 */
export function useFollowedBook(instrumentId: number | undefined): Level2Book | undefined {
  const appStore = useStores();
  // If another screen already keeps the instrument's order book up to date, use this order book from the first render.
  // Otherwise, the component would render once without an order book, and then again with it.
  const [followed, setFollowed] = useState(() => getFollowedBook(instrumentId));
  useEffect(() => {
    if (instrumentId === undefined) return;
    const { book, release } = followBook(appStore, instrumentId);
    setFollowed(book);
    return () => void release();
  }, [appStore, instrumentId]);
  return followed;
}
