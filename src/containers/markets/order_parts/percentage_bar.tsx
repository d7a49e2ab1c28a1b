import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OrderSide } from '@/services/trading/order_vocabulary';

type Props = {
  onPercentPress: (fraction: number) => void;
  activePercentage?: number;
  orderSide?: OrderSide;
  /** True to use small buttons and the colours for dark backgrounds. */
  isDark?: boolean;
};

const FRACTIONS = [0.25, 0.5, 0.75, 1];
const TOUCH_HEIGHT = { top: 8, bottom: 8 };

/** Buttons for 25%, 50%, 75% and 100% of the balance. */
export const PercentageBar = memo(function PercentageBar({
  onPercentPress,
  activePercentage,
  orderSide,
  isDark,
}: Props) {
  const isSale = orderSide === OrderSide.Sell;
  const ink = isDark ? INK_ON_DARK : INK;
  const activeInk = isSale ? ink.fall : ink.rise;
  return (
    <View style={styles.bar}>
      {FRACTIONS.map((fraction) => {
        const isActive = fraction === activePercentage;
        const percent = `${fraction * 100}%`;
        return (
          <TouchableOpacity
            key={fraction}
            accessibilityRole="button"
            aria-selected={isActive}
            activeOpacity={0.7}
            hitSlop={TOUCH_HEIGHT}
            onPress={() => onPercentPress(fraction)}
            style={[styles.button, isDark && styles.small, isActive && (isSale ? styles.sale : styles.buy)]}
          >
            <BaseText
              style={[styles.text, isDark && TEXT.caption, { color: isActive ? activeInk : ink.quiet }]}
            >
              {percent}
            </BaseText>
          </TouchableOpacity>
        );
      })}
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: scaleWidth(6) },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: 44,
    borderWidth: 1,
    borderRadius: scaleHeight(8),
    borderColor: COLORS.TRANSPARENT,
    backgroundColor: COLORS.MYSTIC_05,
  },
  small: {
    height: scaleHeight(28),
    borderColor: COLORS.MARTINIQUE,
    backgroundColor: COLORS.TRANSPARENT,
  },
  buy: { borderColor: COLORS.TRADEWIND, backgroundColor: COLORS.TRADEWIND_01 },
  sale: { borderColor: COLORS.FROLY, backgroundColor: COLORS.FROLY_01 },
  text: { ...TEXT.label },
});
