/*
 * Draws a fixed picture of a PIN page: a logo, a row of dots, a keypad and a footer button. It
 * keeps no state and handles no presses. The two constant lists decide how many dots and digits
 * appear, and two small functions build keypad cells of equal size.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { IconName } from '@/components/icons/icon_sets';
import { Icons } from '@/components/icons/icons';
import { BaseText } from '@/components/text/base_text';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { COLORS, INK, SIZES, TEXT } from '@/config/theme';
import { aboveSystemBar } from '@/platform/safe_area';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';

/**
 * Zero is added separately, because it sits between the two icons in the last row.
 */
const DIGITS = ['1', '2', '3', '4', '5', '6', '7', '8', '9'];
/**
 * One colour for each dot, so the length of this list is also the number of dots. The first stands
 * out from the other three.
 */
const DOTS = [COLORS.HAVELOCK_BLUE, COLORS.MISCHKA, COLORS.MISCHKA, COLORS.MISCHKA];

/** Page for entering a PIN. Its keys don't work. Not used by any screen yet. */
export const Pin = () => (
  <BaseWrapper withoutScroll gradientColors={[COLORS.WHITE, COLORS.CATSKILL_WHITE]} style={styles.page}>
    <Icons name="logo" size={44} color={COLORS.HAVELOCK_BLUE} />
    <View style={styles.dots}>
      {DOTS.map((backgroundColor, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the dots never change their order
        <View key={place} style={[styles.dot, { backgroundColor }]} />
      ))}
    </View>
    <View style={styles.pad}>
      {DIGITS.map(digit)}
      {glyph('materialCommunity', 'fingerprint')}
      {digit('0')}
      {glyph('feather', 'arrow-left')}
    </View>
    <TouchableOpacity accessibilityRole="button" activeOpacity={0.7} style={styles.footer}>
      <BaseText textKey="pin:footer_button" style={styles.footerText} />
    </TouchableOpacity>
  </BaseWrapper>
);

/**
 * The key is needed because `DIGITS.map` calls this function directly. Being a constant, it must
 * be initialised before `Pin` renders, which holds because rendering starts after the module has
 * loaded.
 */
const digit = (text: string) => (
  <View key={text} style={styles.cell}>
    <BaseText style={styles.digit}>{text}</BaseText>
  </View>
);

/**
 * Shares the cell style with the digits, which keeps the icons in the same columns.
 */
const glyph = (type: 'materialCommunity' | 'feather', name: IconName) => (
  <View style={styles.cell}>
    <Icons type={type} name={name} size={26} color={COLORS.HAITI} />
  </View>
);

/**
 * Stays narrower than the screen by at least `scaleWidth(20)`. Three cells of 33.33% fill 99.99%
 * of this width, so the fourth wraps, and the twelve cells form four rows.
 */
const PAD_WIDTH = Math.min(scaleWidth(340), SIZES.WIDTH - scaleWidth(20));

/**
 * The footer is positioned absolutely, so it takes no part in the even vertical spacing of the
 * page.
 */
const styles = StyleSheet.create({
  page: {
    alignItems: 'center',
    justifyContent: 'space-evenly',
    paddingTop: SIZES.TOP_INSET,
    paddingBottom: scaleHeight(100),
  },
  dots: { flexDirection: 'row', gap: scaleWidth(16) },
  dot: { width: scaleHeight(14), height: scaleHeight(14), borderRadius: scaleHeight(7) },
  pad: { flexDirection: 'row', flexWrap: 'wrap', width: PAD_WIDTH },
  cell: { alignItems: 'center', justifyContent: 'center', width: '33.33%', height: scaleHeight(65) },
  digit: { ...TEXT.heading, lineHeight: scaleFont(36) },
  footer: {
    position: 'absolute',
    bottom: aboveSystemBar(scaleHeight(50) - 12),
    justifyContent: 'center',
    minHeight: 44,
  },
  footerText: { ...TEXT.body, color: INK.link },
});
