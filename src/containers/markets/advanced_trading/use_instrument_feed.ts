import { useEffect, useState } from 'react';
import { InstrumentFeed } from '@/actions/market_data/instrument_feed';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { useStores } from '@/stores/context';
import type { Level2Book } from '@/stores/level2_book';

/** Keeps a market's data coming until the screen leaves the stack, also below other screens. */
export function useInstrumentFeed(instrumentId: number): Level2Book | undefined {
  const appStore = useStores();
  const navigation = useAppNavigation();
  const [book, setBook] = useState<Level2Book>();
  useEffect(() => {
    const feed = new InstrumentFeed(appStore, instrumentId);
    let isOver = false;
    const end = () => {
      if (!isOver) void feed.end();
      isOver = true;
    };
    feed.start();
    setBook(feed.book);
    const release = navigation.addListener('beforeRemove', end); // or it would go on until the screen has slid away
    return () => {
      release();
      end();
    };
  }, [appStore, navigation, instrumentId]);
  return book;
}
