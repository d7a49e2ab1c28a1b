import { memo, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { BookRow, type BookRowValues, useBookRowValues } from '@/components/list_items/book_item/book_row';
import { NumberText } from '@/components/text/number_text';
import { COLORS, FONTS, INK_ON_DARK, SIZES } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';

/** Width of the longest depth bar. */
export const BAR_WIDTH = SIZES.WIDTH * 0.3;

type Props = {
  isBuy: boolean;
  /** Position of the row on its side of the order book. The best price has position 0. */
  position: number;
  /** Called with the row's animated values after the first render. */
  setSharedValue: (isBuy: boolean, position: number, values: BookRowValues) => void;
  disabled: boolean;
  onPress: (price: string) => void;
};

/** Row of one price level in the small order book. Pressing it fills the price into the order form. */
export const SetOrderBookItem = memo(function SetOrderBookItem(props: Props) {
  const { isBuy, position, setSharedValue, disabled, onPress } = props;
  const values = useBookRowValues();
  useEffect(() => setSharedValue(isBuy, position, values), [setSharedValue, isBuy, position, values]);

  return (
    <BookRow
      values={values}
      isBuy={isBuy}
      barWidth={BAR_WIDTH}
      barStyle={styles.bar}
      disabled={disabled}
      onPress={onPress}
      style={styles.row}
    >
      <NumberText animatedText={values.price} style={[styles.text, isBuy ? styles.buy : styles.sell]} />
      <NumberText animatedText={values.quantity} style={[styles.text, styles.quantity]} />
    </BookRow>
  );
});

const styles = StyleSheet.create({
  row: { justifyContent: 'space-between', height: scaleHeight(22), paddingHorizontal: scaleWidth(4) },
  bar: { right: 0, borderRadius: 3, transformOrigin: 'right' },
  text: { fontFamily: FONTS.MEDIUM, fontSize: scaleFont(10), lineHeight: scaleFont(13.5) },
  buy: { color: INK_ON_DARK.rise },
  sell: { color: INK_ON_DARK.fall },
  quantity: { color: COLORS.WHITE, opacity: 0.9, textAlign: 'right' },
});
