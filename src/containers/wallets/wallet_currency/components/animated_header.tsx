import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Logo } from '@/components/list_items/base_row/logo';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { Figure } from '../../wallets/figure';

type Props = {
  iconMobile: string;
  /** A dash while it isn't known. */
  number?: string;
  prefix?: string;
  decimalScale: number;
  fixedDecimalScale?: boolean;
  title: string;
  /** Shows and hides it as the sheet moves. */
  stylesProp: ComponentProps<typeof Animated.View>['style'];
};

/** The header in small, for the top row while the sheet covers the large one. */
export const AnimatedHeader = ({ iconMobile, number, title, stylesProp, ...look }: Props) => (
  <Animated.View aria-hidden entering={FadeIn.delay(1000)} pointerEvents="none" style={styles.place}>
    <Animated.View style={[styles.card, stylesProp]}>
      <Logo uri={iconMobile} size={24} />
      <View>
        <Figure value={number} numberOfLines={1} style={styles.number} {...look} />
        <BaseText numberOfLines={1} style={styles.title}>
          {title}
        </BaseText>
      </View>
    </Animated.View>
  </Animated.View>
);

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
