/*
 * Draws one payment choice as a touchable gradient card with a picture, a title, a subtitle and,
 * if there is one, a description. The card keeps no state: `active` alone selects the gradient,
 * the picture, the text colours and the checked state for screen readers, and a press only calls
 * `onPress`. `memo` skips a redraw while all props are identical, so a callback created anew on
 * each render of the parent defeats it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import { type ImageKey, images } from '@/assets/images';
import { COLORS, FONTS, INK, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { BaseText } from '../../text/base_text';

type Props = {
  /**
   * The title falls back to the wire transfer text if this is missing or empty.
   */
  text?: AnyText;
  /** How long it takes. */
  subtitle?: string;
  /** How much it takes. */
  description?: string;
  /** The key of its picture; a light card has one of its own, whose key ends in "Active". */
  image?: string;
  /** The chosen one. */
  active?: boolean;
  /**
   * Widens the right margin from 8 to 40, before scaling, to leave room after the end of a row.
   */
  last?: boolean;
  /** For a picture that is taller than it is wide. */
  leftMarginResize?: boolean;
  onPress?: () => void;
};

/**
 * Two equal colours look flat. Both states can thus share one `LinearGradient`, whose children
 * stay mounted when `active` changes.
 */
const LIGHT = [COLORS.CATSKILL, COLORS.CATSKILL] as const;
const DARK = [COLORS.RHINO, COLORS.PORT_GORE] as const;

/** A way to pay in or out. */
export const WithdrawMethod = memo(function WithdrawMethod(props: Props) {
  const { text, subtitle, description, image, active = false, last, leftMarginResize, onPress } = props;
  // The suffix goes on the card that is not active: for "wire", an inactive card tries
  // "wireActive" and then "wire", while an active one looks up "wire" directly.
  const picture = images[`${image}${active ? '' : 'Active'}` as ImageKey] ?? images[image as ImageKey];
  const color = active && styles.active;
  return (
    <TouchableOpacity
      accessibilityRole="radio"
      activeOpacity={0.9}
      aria-checked={active}
      onPress={onPress}
      style={last ? styles.last : styles.place}
    >
      <LinearGradient colors={active ? DARK : LIGHT} style={styles.card}>
        <Image source={picture} style={[styles.picture, leftMarginResize && styles.tall]} />
        <BaseText textKey={text || 'withdraw:wire_transfer'} style={[styles.title, color]} />
        <BaseText style={color}>{subtitle}</BaseText>
        {description ? (
          <BaseText style={active ? styles.onDark : styles.quiet}>{description}</BaseText>
        ) : null}
      </LinearGradient>
    </TouchableOpacity>
  );
});

const styles = StyleSheet.create({
  place: { marginRight: scaleWidth(8) },
  last: { marginRight: scaleWidth(40) },
  card: {
    width: scaleWidth(144),
    minHeight: scaleHeight(158),
    padding: scaleHeight(15),
    borderRadius: scaleHeight(12),
  },
  picture: { width: scaleHeight(28), height: scaleHeight(28), resizeMode: 'contain' },
  tall: { width: scaleHeight(22), height: scaleHeight(30) },
  title: {
    ...TEXT.row,
    fontFamily: FONTS.SEMI,
    flexGrow: 1,
    marginVertical: scaleHeight(10),
  },
  active: { color: COLORS.WHITE },
  quiet: { color: INK.quiet },
  onDark: { color: INK_ON_DARK.quiet },
});
