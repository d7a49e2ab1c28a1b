import { memo, useEffect, useMemo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { COLORS, INK_ON_DARK, SIZES } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { NumberText } from '../../text/number_text';

/** Whoever holds these changes what the row shows without drawing it again. */
export type BookRowValues = {
  /** Both texts are shown as they are. */
  price: SharedValue<string>;
  quantity: SharedValue<string>;
  /** Of the depth bar. */
  width: SharedValue<number>;
};

type Props = {
  /** A bid; it stands in the right column. */
  isLow?: boolean;
  priceIncrement?: number;
  quantityIncrement?: number;
  onPress: () => void;
  /** Gets the row's values once it stands; it may get them again. */
  setSharedValue: (values: BookRowValues) => void;
};

export const ROW_HEIGHT = scaleHeight(30);
/** The bar of the level with the largest total. */
export const BOOK_BAR_WIDTH = SIZES.WIDTH / 2 - scaleWidth(16);

const Row = Animated.createAnimatedComponent(TouchableOpacity);

/** One level of the order book. */
export const BookItem = memo(function BookItem({ isLow = false, onPress, setSharedValue }: Props) {
  const price = useSharedValue('');
  const quantity = useSharedValue('');
  const width = useSharedValue(0);
  const values = useMemo(() => ({ price, quantity, width }), [price, quantity, width]);
  useEffect(() => {
    setSharedValue(values);
  }, [setSharedValue, values]);

  // scaled: another width would lay the row out anew
  const bar = useAnimatedStyle(() => ({ transform: [{ scaleX: width.get() / BOOK_BAR_WIDTH }] }));
  const side = i18n.t(isLow ? 'advanced_trading:footer.buy' : 'advanced_trading:footer.sell');
  const name = useAnimatedProps(() => {
    const label = `${side} ${price.get()}`;
    return { accessibilityLabel: label, 'aria-label': label }; // a phone knows the first, a browser the other
  });
  return (
    // no touch area beyond the row: it would take the next price's presses
    <Row
      animatedProps={name}
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.row, isLow && styles.lowRow]}
    >
      <Animated.View style={[styles.bar, isLow ? styles.lowBar : styles.highBar, bar]} />
      <View style={styles.cell}>
        <NumberText animatedText={quantity} style={[styles.quantity, isLow && styles.right]} />
      </View>
      <View style={styles.cell}>
        <NumberText animatedText={price} style={isLow ? styles.lowPrice : styles.highPrice} />
      </View>
    </Row>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: ROW_HEIGHT },
  lowRow: { flexDirection: 'row-reverse' },
  bar: { position: 'absolute', top: 0, bottom: 0, width: BOOK_BAR_WIDTH },
  lowBar: { left: 0, transformOrigin: 'left', backgroundColor: COLORS.KEPPEL_015 },
  highBar: { right: 0, transformOrigin: 'right', backgroundColor: COLORS.FROLY_015 },
  cell: { flex: 1, paddingHorizontal: scaleWidth(6), pointerEvents: 'none' },
  right: { textAlign: 'right' },
  quantity: { color: INK_ON_DARK.quiet },
  lowPrice: { color: INK_ON_DARK.rise },
  highPrice: { color: INK_ON_DARK.fall, textAlign: 'right' },
});
