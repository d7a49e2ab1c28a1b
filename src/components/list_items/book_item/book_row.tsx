import { type PropsWithChildren, useMemo } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { COLORS } from '@/config/theme';
import { i18n } from '@/translations';

/** Whoever holds these changes what the row shows without drawing it again. */
export type BookRowValues = {
  /** Both texts are shown as they are. A row without a price has no level, and takes no tap. */
  price: SharedValue<string>;
  quantity: SharedValue<string>;
  /** Of the depth bar. */
  width: SharedValue<number>;
};

export function useBookRowValues(): BookRowValues {
  const price = useSharedValue('');
  const quantity = useSharedValue('');
  const width = useSharedValue(0);
  return useMemo(() => ({ price, quantity, width }), [price, quantity, width]);
}

type Props = PropsWithChildren<{
  values: BookRowValues;
  isBuy: boolean;
  /** Of the level with the largest total. */
  barWidth: number;
  barStyle: StyleProp<ViewStyle>;
  disabled?: boolean;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
}>;

const Row = Animated.createAnimatedComponent(TouchableOpacity);

/** One level of an order book: its depth bar, and its price for screen readers. Children are the texts. */
export function BookRow({ values, isBuy, barWidth, barStyle, disabled, onPress, style, children }: Props) {
  const { price, width } = values;
  // scaled: another width would lay the row out anew
  const bar = useAnimatedStyle(() => ({ transform: [{ scaleX: width.get() / barWidth }] }));
  const side = i18n.t(isBuy ? 'advanced_trading:footer.buy' : 'advanced_trading:footer.sell');
  const name = useAnimatedProps(() => {
    const label = `${side} ${price.get()}`;
    const isEmpty = !price.get();
    return {
      accessibilityLabel: label,
      accessibilityElementsHidden: isEmpty,
      importantForAccessibility: isEmpty ? ('no-hide-descendants' as const) : ('auto' as const),
      // a browser knows these, phones the others
      'aria-label': label,
      'aria-hidden': isEmpty,
    };
  });
  return (
    // no touch area beyond the row: it would take the next price's presses
    <Row
      animatedProps={name}
      accessibilityRole="button"
      disabled={disabled}
      onPress={() => price.get() && onPress()}
      style={[styles.row, style]}
    >
      <Animated.View
        style={[styles.bar, { width: barWidth }, isBuy ? styles.buyBar : styles.sellBar, barStyle, bar]}
      />
      {children}
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  bar: { position: 'absolute', top: 0, bottom: 0 },
  buyBar: { backgroundColor: COLORS.KEPPEL_015 },
  sellBar: { backgroundColor: COLORS.FROLY_015 },
});
