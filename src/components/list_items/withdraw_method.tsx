import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import { type ImageKey, images } from '@/assets/images';
import { COLORS, FONTS, INK, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { BaseText } from '../text/base_text';

type Props = {
  text?: AnyText;
  /** Processing time of the payment method. */
  subtitle?: string;
  /** Limits of the payment method. */
  description?: string;
  /**
   * Name of the image, such as "wire". Despite its name, the image "wireActive" is shown while the payment method is
   * not selected.
   */
  image?: string;
  /** True for the selected payment method. */
  active?: boolean;
  last?: boolean;
  /** True for an image that is taller than it is wide. Such an image gets a narrower and taller frame. */
  leftMarginResize?: boolean;
  onPress?: () => void;
};

const LIGHT = [COLORS.CATSKILL, COLORS.CATSKILL] as const;
const DARK = [COLORS.RHINO, COLORS.PORT_GORE] as const;

/** List item that shows a payment method for deposits or withdrawals, and selects it when pressed. */
export const WithdrawMethod = memo(function WithdrawMethod(props: Props) {
  const { text, subtitle, description, image, active = false, last, leftMarginResize, onPress } = props;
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
