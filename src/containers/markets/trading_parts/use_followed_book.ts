import { useEffect, useState } from 'react';
import { followBook } from '@/actions/market_data/order_book';
import { useStores } from '@/stores/context';
import type { Level2Book } from '@/stores/level2_book';

/** The order book of an instrument, for as long as the screen stands; the one below shares the subscription. */
export function useFollowedBook(instrumentId: number | undefined): Level2Book | undefined {
  const appStore = useStores();
  const [followed, setFollowed] = useState<Level2Book>();
  useEffect(() => {
    if (instrumentId === undefined) return;
    const { book, release } = followBook(appStore, instrumentId);
    setFollowed(book);
    return () => void release();
  }, [appStore, instrumentId]);
  return followed;
}
