/*
 * Connects the rows of the small order book with the market data. Each row hands its animated
 * values to the component after mounting, and these are collected in a ref. A timer then writes
 * the current levels into them, grouped by the chosen step. Choosing a side or a step changes
 * React state, which restarts the timer and draws at once.
 */
import { memo, useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import type { BookRowValues } from '@/components/list_items/book_item/book_row';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { COLORS, INK_ON_DARK, TEXT } from '@/config/theme';
import type { InstrumentConfig } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { toFixed } from '@/services/trading/decimals';
import { getGroupingSettings } from '@/services/trading/grouping';
import { useStores } from '@/stores/context';
import type { Level2Book } from '@/stores/level2_book';
import { i18n, phrase } from '@/translations';
import { TIMEOUT_ORDERBOOK, updateBookRows } from '../../trading_parts/draw_book';
import { LivePrices } from '../../trading_parts/live_prices';
import { BookSide } from './book_side';
import { BookSwitches } from './book_switches';
import { BAR_WIDTH, SetOrderBookItem } from './set_order_book_item';

/** Number of rows on each side while the order book shows both sides. */
export const ORDERS_BOTH = 8;
/** Number of rows while the order book shows only one side. */
export const ORDERS_ONE_SIDE = 19;
/**
 * Rows use these fixed positions as keys, so going from 8 to 19 rows keeps the first 8 and mounts
 * only the others.
 */
const POSITIONS = Array.from({ length: ORDERS_ONE_SIDE }, (_, position) => position);

type Props = {
  instrument: InstrumentConfig;
  /**
   * While this is undefined, the timer runs but draws nothing.
   */
  book?: Level2Book;
  /** Called when the user presses a row of the order book, with the price in this row. */
  setDefaultPriceLimit: (price: string) => void;
  /** True if the user can't choose a price in the order book for the selected order type. */
  disabled: boolean;
};

/**
 * Small order book beside the order form. Updates change only animated values, so that React doesn't re-render the
 * rows.
 */
export const OrderBook = memo(function OrderBook(props: Props) {
  // memo helps only if the parent passes the same setDefaultPriceLimit function on each render.
  const { instrument, book, setDefaultPriceLimit, disabled } = props;
  const { setChooserData } = useStores().utilsStore;
  const [bookSide, setBookSide] = useState(BookSide.Both);
  // 0 leaves the price levels ungrouped.
  const [step, setStep] = useState(0);
  const spread = useSharedValue('');
  // A ref rather than state, so that registering up to 19 rows on a side causes no renders.
  const rows = useRef({ sells: [] as BookRowValues[], buys: [] as BookRowValues[] });
  const count = bookSide === BookSide.Both ? ORDERS_BOTH : ORDERS_ONE_SIDE;

  // React runs the effects of children first, so new rows have already registered their values
  // when this effect draws. The cleanup stops the old timer, which would go on writing with the
  // previous step and count.
  useEffect(() => {
    const draw = () =>
      book &&
      updateBookRows({ ...rows.current, spread }, { book, step, count, barWidth: BAR_WIDTH, instrument });
    // Without this call, a new choice would show only after the first TIMEOUT_ORDERBOOK.
    draw();
    const timer = setInterval(draw, TIMEOUT_ORDERBOOK);
    return () => clearInterval(timer);
  }, [book, step, count, instrument, spread]);

  // Needs a stable identity: the rows are memoized and register again whenever this function
  // changes.
  const setSharedValue = useCallback((isBuy: boolean, position: number, values: BookRowValues) => {
    rows.current[isBuy ? 'buys' : 'sells'][position] = values;
  }, []);
  // Returns the best price first. The sells are reversed when rendered, so that their best price
  // stands at the bottom, next to the spread.
  const rowsOf = (isBuy: boolean) =>
    POSITIONS.slice(0, count).map((position) => (
      <SetOrderBookItem
        key={position}
        isBuy={isBuy}
        position={position}
        setSharedValue={setSharedValue}
        disabled={disabled}
        onPress={setDefaultPriceLimit}
      />
    ));

  const chooseStep = () => {
    Keyboard.dismiss();
    // With no levels the price is 0, and the list stays empty because even step 0 isn't below it.
    const price = book?.lvl2Data[0]?.Price ?? 0;
    // Remove duplicate price steps. At very low prices, several steps are rounded to 0.
    const steps = new Set(getGroupingSettings(price)?.steps);
    // Offers only steps below the price: at a price of 0.5, a step of 0.1 stays and a step of 1 is
    // dropped.
    setChooserData({
      title: 'advanced_trading:unit',
      isDark: true,
      data: [...steps]
        .filter((one) => one < price)
        .map((one) => ({
          title: one ? phrase(toFixed(one)) : 'advanced_trading:no_grouping',
          active: one === step,
          onPress: () => setStep(one),
        })),
    });
  };

  // A hidden part leaves null in its place among the children, so the rows that stay visible
  // aren't mounted again when the side changes.
  return (
    <View>
      <LivePrices>
        <View style={styles.titles}>
          <BaseText style={styles.title}>
            {i18n.t('advanced_trading:small_book.price', { field: instrument.product2Symbol })}
          </BaseText>
          <BaseText style={[styles.title, styles.right]}>
            {i18n.t('advanced_trading:small_book.qty', { field: instrument.product1Symbol })}
          </BaseText>
        </View>
        {bookSide === BookSide.Buys ? null : rowsOf(false).reverse()}
        {bookSide === BookSide.Both ? (
          <View style={styles.spread}>
            <BaseText style={styles.title}>
              {i18n.t('advanced_trading:small_book.spread', { field: instrument.product2Symbol })}
            </BaseText>
            <NumberText animatedText={spread} style={styles.spreadValue} />
          </View>
        ) : null}
        {bookSide === BookSide.Sells ? null : rowsOf(true)}
      </LivePrices>
      <BookSwitches step={step} chooseStep={chooseStep} bookSide={bookSide} setBookSide={setBookSide} />
    </View>
  );
});

const styles = StyleSheet.create({
  titles: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: scaleHeight(4),
    paddingHorizontal: scaleWidth(4),
  },
  title: { ...TEXT.caption, color: INK_ON_DARK.quiet },
  right: { textAlign: 'right' },
  spread: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginVertical: scaleHeight(4),
    paddingVertical: scaleHeight(4),
    paddingHorizontal: scaleWidth(4),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: COLORS.MARTINIQUE,
  },
  spreadValue: { ...TEXT.caption, color: COLORS.WHITE },
});
