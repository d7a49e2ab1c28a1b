import { memo, useEffect, useMemo } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import Animated, { useAnimatedProps, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import type { BookRowValues } from '@/components/list_items/book_item/book_item';
import { NumberText } from '@/components/text/number_text';
import { COLORS, FONTS, INK_ON_DARK, SIZES } from '@/config/theme';
import { barMotion } from '@/platform/bar_motion';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';

/** Of the longest bar. */
export const BAR_WIDTH = SIZES.WIDTH * 0.3;

type Props = {
  isBuy: boolean;
  /** From the best level on. */
  position: number;
  /** Gets what the row shows, once it stands. */
  setSharedValue: (isBuy: boolean, position: number, values: BookRowValues) => void;
  disabled: boolean;
  onPress: (price: string) => void;
};

const Row = Animated.createAnimatedComponent(TouchableOpacity);

/** One level of the small book; a tap offers its price to the form. */
export const SetOrderBookItem = memo(function SetOrderBookItem(props: Props) {
  const { isBuy, position, setSharedValue, disabled, onPress } = props;
  const price = useSharedValue('');
  const quantity = useSharedValue('');
  const width = useSharedValue(0);
  const values = useMemo(() => ({ price, quantity, width }), [price, quantity, width]);
  useEffect(() => setSharedValue(isBuy, position, values), [setSharedValue, isBuy, position, values]);

  // scaled rather than made wider: nothing has to be laid out anew
  const bar = useAnimatedStyle(() => ({ transform: [{ scaleX: width.get() / BAR_WIDTH }] }));
  const side = i18n.t(isBuy ? 'advanced_trading:footer.buy' : 'advanced_trading:footer.sell');
  const name = useAnimatedProps(() => {
    const label = `${side} ${price.get()}`;
    return { accessibilityLabel: label, 'aria-label': label }; // a phone knows the first, a browser the other
  });
  return (
    // no touch area beyond the row: it would take the next price's presses
    <Row
      animatedProps={name}
      accessibilityRole="button"
      disabled={disabled}
      onPress={() => onPress(price.get())}
      style={styles.row}
    >
      <Animated.View style={[styles.bar, barMotion, isBuy ? styles.buyBar : styles.sellBar, bar]} />
      <NumberText animatedText={price} style={[styles.text, isBuy ? styles.buy : styles.sell]} />
      <NumberText animatedText={quantity} style={[styles.text, styles.quantity]} />
    </Row>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: scaleHeight(22),
    paddingHorizontal: scaleWidth(4),
  },
  bar: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 0,
    width: BAR_WIDTH,
    borderRadius: 3,
    transformOrigin: 'right',
  },
  buyBar: { backgroundColor: COLORS.KEPPEL_015 },
  sellBar: { backgroundColor: COLORS.FROLY_015 },
  text: { fontFamily: FONTS.MEDIUM, fontSize: scaleFont(10), lineHeight: scaleFont(13.5) },
  buy: { color: INK_ON_DARK.rise },
  sell: { color: INK_ON_DARK.fall },
  quantity: { color: COLORS.WHITE, opacity: 0.9, textAlign: 'right' },
});
