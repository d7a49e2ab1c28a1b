import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { INK_ON_DARK, SIZES } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { getDecimalsFromIncrement } from '@/services/trading/decimals';
import { NumberText } from '../../text/number_text';
import { BookRow, type BookRowValues, useBookRowValues } from './book_row';

type Props = {
  /** True for bids, which are in the right column. */
  isLow?: boolean;
  priceIncrement?: number;
  quantityIncrement?: number;
  onPress: (price: string) => void;
  /** Called with the row's animated values after the row has mounted. May be called again with the same values. */
  setSharedValue: (values: BookRowValues) => void;
};

export const ROW_HEIGHT = scaleHeight(30);
/** Width of the depth bar at the price level with the largest total. */
export const BOOK_BAR_WIDTH = SIZES.WIDTH / 2 - scaleWidth(16);

/** Row of one price level in the order book. */
export const BookItem = memo(function BookItem(props: Props) {
  const { isLow = false, priceIncrement, onPress, setSharedValue } = props;
  const isLong = getDecimalsFromIncrement(priceIncrement) > 5 && styles.long;
  const values = useBookRowValues();
  useEffect(() => {
    setSharedValue(values);
  }, [setSharedValue, values]);

  return (
    <BookRow
      values={values}
      isBuy={isLow}
      barWidth={BOOK_BAR_WIDTH}
      barStyle={isLow ? styles.lowBar : styles.highBar}
      onPress={onPress}
      style={[styles.row, isLow && styles.lowRow]}
    >
      <View style={styles.cell}>
        <NumberText animatedText={values.quantity} style={[styles.quantity, isLow && styles.right, isLong]} />
      </View>
      <View style={styles.cell}>
        <NumberText
          animatedText={values.price}
          style={[isLow ? styles.lowPrice : styles.highPrice, isLong]}
        />
      </View>
    </BookRow>
  );
});

const styles = StyleSheet.create({
  row: { height: ROW_HEIGHT },
  lowRow: { flexDirection: 'row-reverse' },
  lowBar: { left: 0, transformOrigin: 'left' },
  highBar: { right: 0, transformOrigin: 'right' },
  cell: { flex: 1, paddingHorizontal: scaleWidth(6), pointerEvents: 'none' },
  right: { textAlign: 'right' },
  quantity: { color: INK_ON_DARK.quiet },
  // The smaller font makes room for large quantities of coins that cost only a fraction of a cent.
  long: { fontSize: scaleFont(10) },
  lowPrice: { color: INK_ON_DARK.rise },
  highPrice: { color: INK_ON_DARK.fall, textAlign: 'right' },
});
