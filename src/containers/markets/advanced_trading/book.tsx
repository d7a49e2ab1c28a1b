import { memo, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BOOK_BAR_WIDTH, BookItem, ROW_HEIGHT } from '@/components/list_items/book_item/book_item';
import type { BookRowValues } from '@/components/list_items/book_item/book_row';
import { SheetList } from '@/components/snap_sheet/sheet_list';
import { SIZES } from '@/config/theme';
import type { InstrumentConfig } from '@/config/web_config';
import { useLatest } from '@/listeners/use_latest';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OrderType } from '@/services/trading/order_vocabulary';
import type { Level2Book } from '@/stores/level2_book';
import { TIMEOUT_ORDERBOOK, updateBookRows } from '../trading_parts/draw_book';
import { LivePrices } from '../trading_parts/live_prices';
import { BookHeader } from './book_header';

type PressLevel = (price: string, orderType: OrderType) => void;

type Props = {
  instrument: InstrumentConfig;
  book?: Level2Book;
  onPressSells: PressLevel;
  onPressBuys: PressLevel;
};

/** Number of prices that the order book shows on each side. */
const DEPTH = 40;
const VISIBLE_ROWS = Math.ceil(SIZES.HEIGHT / ROW_HEIGHT);
const POSITIONS = Array.from({ length: DEPTH }, (_, position) => position);

/**
 * The live order book, with asks on the left. For speed, each row renders only once, and updates change only its shared
 * values.
 */
export const Book = memo(function Book({ instrument, book, onPressSells, onPressBuys }: Props) {
  const [rows] = useState(() => ({ sells: [] as BookRowValues[], buys: [] as BookRowValues[] }));
  const top = useRef(0);
  const draw = useLatest(() => {
    if (!book) return;
    const from = Math.floor(top.current / ROW_HEIGHT);
    updateBookRows(rows, {
      book,
      count: DEPTH,
      visibleRange: [from, from + VISIBLE_ROWS],
      barWidth: BOOK_BAR_WIDTH,
      instrument,
    });
  });
  // Updates the rows at regular intervals, and immediately after a switch to another market's order book.
  useEffect(() => {
    draw();
    const timer = setInterval(draw, TIMEOUT_ORDERBOOK);
    return () => clearInterval(timer);
  }, [book]);

  const row = (side: 'sells' | 'buys', position: number, press: PressLevel) => (
    <View style={styles.side}>
      <BookItem
        isLow={side === 'buys'}
        priceIncrement={instrument.priceIncrement}
        onPress={(price) => press(price, OrderType.Limit)}
        setSharedValue={(values) => {
          rows[side][position] = values;
        }}
      />
    </View>
  );
  return (
    <LivePrices style={styles.book}>
      <BookHeader abbreviation1={instrument.product1Symbol} abbreviation2={instrument.product2Symbol} />
      <SheetList
        data={POSITIONS}
        keyExtractor={String}
        renderItem={({ item }) => (
          <View style={styles.line}>
            {row('sells', item, onPressSells)}
            {row('buys', item, onPressBuys)}
          </View>
        )}
        initialNumToRender={DEPTH}
        onScroll={({ nativeEvent }) => {
          top.current = nativeEvent.contentOffset.y;
          draw();
        }}
        contentContainerStyle={styles.rows}
      />
    </LivePrices>
  );
});

const styles = StyleSheet.create({
  book: { flex: 1 },
  line: { flexDirection: 'row', gap: scaleWidth(8) },
  side: { flex: 1 },
  rows: { paddingHorizontal: scaleWidth(8), paddingBottom: scaleHeight(30) },
});
