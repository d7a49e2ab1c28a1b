import { useEffect, useState } from 'react';
import { InstrumentFeed } from '@/actions/market_data/instrument_feed';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { useStores } from '@/stores/context';
import type { Level2Book } from '@/stores/level2_book';

/**
 * Subscribes to a market's data until the screen is removed, even while other screens cover it. Returns the order book.
 */
export function useInstrumentFeed(instrumentId: number): Level2Book | undefined {
  const appStore = useStores();
  const navigation = useAppNavigation();
  const [book, setBook] = useState<Level2Book>();
  useEffect(() => {
    const feed = new InstrumentFeed(appStore, instrumentId);
    let hasEnded = false;
    const end = () => {
      if (!hasEnded) void feed.end();
      hasEnded = true;
    };
    feed.start();
    setBook(feed.book);
    // End the market's data feed as soon as the user leaves the page, without waiting for the closing animation.
    const release = navigation.addListener('beforeRemove', end);
    return () => {
      release();
      end();
    };
  }, [appStore, navigation, instrumentId]);
  return book;
}
