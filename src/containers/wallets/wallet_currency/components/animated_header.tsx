import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Logo } from '@/components/list_items/base_row/logo';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { PriceText } from '@/components/text/price_text';
import { COLORS, FONTS, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { Unit } from '@/utils/amount_text';

type Props = {
  iconMobile: string;
  /** Price or amount to show. If it is undefined, a dash is shown. */
  number?: string;
  /** Unit of `number` if it is an amount. Undefined if `number` is a price. */
  of?: Unit;
  decimalScale?: number;
  title: string;
  /** Animated style that shows this header while the activity sheet covers the large header. */
  stylesProp: ComponentProps<typeof Animated.View>['style'];
};

/** Compact header in the top row of a wallet. Replaces the large header while the activity sheet covers it. */
export const AnimatedHeader = ({ iconMobile, number, of, decimalScale, title, stylesProp }: Props) => (
  <Animated.View aria-hidden entering={FadeIn} pointerEvents="none" style={styles.place}>
    <Animated.View style={[styles.card, stylesProp]}>
      <Logo uri={iconMobile} size={24} />
      <View>
        {of ? (
          <AmountText isBare of={of} room={ROOM} style={styles.number}>
            {number}
          </AmountText>
        ) : (
          <PriceText price={number} decimals={decimalScale} style={styles.number} />
        )}
        <BaseText numberOfLines={1} style={styles.title}>
          {title}
        </BaseText>
      </View>
    </Animated.View>
  </Animated.View>
);

const ROOM = scaleWidth(128);

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleWidth(8),
    width: scaleWidth(180),
    height: scaleHeight(40),
    borderRadius: scaleHeight(20),
    backgroundColor: COLORS.BIG_STONE,
  },
  number: { ...TEXT.label, fontFamily: FONTS.SEMI, color: COLORS.WHITE },
  title: { color: INK_ON_DARK.quiet },
});
