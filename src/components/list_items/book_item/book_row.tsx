import { type PropsWithChildren, useMemo, useRef } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { COLORS } from '@/config/theme';
import { i18n } from '@/translations';

/** Animated values of a row in the order book. Changing them updates the row without re-rendering it. */
export type BookRowValues = {
  /** Formatted price. While it is empty, the row has no price level and can't be pressed. */
  price: SharedValue<string>;
  quantity: SharedValue<string>;
  /** Width of the depth bar. */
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
  /** Width of the depth bar at the price level with the largest total. */
  barWidth: number;
  barStyle: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** Called with the formatted price that the row showed when the user touched it. */
  onPress: (price: string) => void;
  style: StyleProp<ViewStyle>;
}>;

const Row = Animated.createAnimatedComponent(TouchableOpacity);

/**
 * Row of one price level in an order book. Draws the depth bar and tells screen readers the price. The children show
 * the numbers.
 */
export function BookRow({ values, isBuy, barWidth, barStyle, disabled, onPress, style, children }: Props) {
  const { price, width } = values;
  // Scales the depth bar instead of changing its width, which would be slower.
  const bar = useAnimatedStyle(() => ({ transform: [{ scaleX: width.get() / barWidth }] }));
  const side = i18n.t(isBuy ? 'advanced_trading:footer.buy' : 'advanced_trading:footer.sell');
  const name = useAnimatedProps(() => {
    const label = `${side} ${price.get()}`;
    const isEmpty = !price.get();
    return {
      accessibilityLabel: label,
      accessibilityElementsHidden: isEmpty,
      importantForAccessibility: isEmpty ? ('no-hide-descendants' as const) : ('auto' as const),
      // Browsers need the `aria` props, while phones need the `accessibility` props.
      'aria-label': label,
      'aria-hidden': isEmpty,
    };
  });
  // The order book can update before the finger is lifted. The order must get the price that the user has touched.
  const touchedPrice = useRef<string>(undefined);
  const press = () => {
    const chosen = touchedPrice.current ?? price.get(); // screen readers press the row without touching it
    touchedPrice.current = undefined;
    if (chosen) onPress(chosen);
  };
  return (
    // The touch area ends at the row's edges. A larger one would catch presses on the neighbouring prices.
    <Row
      animatedProps={name}
      accessibilityRole="button"
      disabled={disabled}
      delayPressIn={0} // browsers would otherwise call `onPressIn` 50 ms later
      onPressIn={() => {
        touchedPrice.current = price.get();
      }}
      onPress={press}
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
