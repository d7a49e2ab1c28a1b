import { LinearGradient } from 'expo-linear-gradient';
import type { PropsWithChildren } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type TouchableOpacityProps,
  type View,
  type ViewStyle,
} from 'react-native';
import { COLORS, FONTS, INK, INK_ON_DARK, labelOn, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { BaseText } from '../text/base_text';
import { opening } from './opener';
import { useOnePress } from './use_one_press';

type Props = PropsWithChildren<
  Pick<TouchableOpacityProps, 'disabled' | 'hitSlop' | 'onLayout' | 'activeOpacity' | 'testID'> & {
    /** The label, unless there are children. */
    text?: AnyText;
    /** While the promise it returns is pending, further presses do nothing: it must settle. */
    onPress?: () => unknown;
    style?: StyleProp<ViewStyle>;
    textStyle?: StyleProp<TextStyle>;
    gradient?: boolean;
    /** From the top down. */
    gradientColors?: readonly [ColorValue, ColorValue, ...ColorValue[]];
    gradientStyle?: StyleProp<ViewStyle>;
    /** For its look while it is disabled. */
    isOnDark?: boolean;
    innerRef?: (element: View) => void;
    /** Needed where the children hold no text. */
    accessibilityLabel?: string;
  }
>;

/** The standard button. It has no busy look of its own: callers disable it or change its content. */
export function BaseButton({
  text,
  children,
  onPress,
  disabled,
  style,
  textStyle,
  gradient,
  gradientColors = [COLORS.CORNFLOWER_BLUE, COLORS.HAVELOCK_BLUE],
  gradientStyle,
  isOnDark,
  innerRef,
  activeOpacity,
  ...rest
}: Props) {
  const press = useOnePress(onPress);
  const { backgroundColor, borderWidth } = StyleSheet.flatten(style) ?? {};
  const fill = gradient ? gradientColors[0] : backgroundColor;
  const flat = isOnDark ? FLAT_ON_DARK : FLAT;
  const ink = borderWidth && !isFilled(fill) ? INK.link : labelOn(fill);
  const color = disabled ? flat.ink : ink;
  const content =
    children ?? (text ? <BaseText textKey={text} style={[styles.label, { color }, textStyle]} /> : null);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={activeOpacity || 0.7}
      disabled={disabled}
      onPress={opening(press)}
      ref={(element) => {
        if (element) innerRef?.(element);
      }}
      style={[
        styles.button,
        isFilled(fill) && !disabled && styles.shadow,
        style,
        disabled && { backgroundColor: flat.fill },
      ]}
      {...rest}
    >
      {gradient ? (
        <LinearGradient
          colors={disabled ? [flat.fill, flat.fill] : gradientColors}
          style={[styles.button, gradientStyle]}
        >
          {content}
        </LinearGradient>
      ) : (
        content
      )}
    </TouchableOpacity>
  );
}

/** Without a fill the shadow would fall from the letters, and in a browser from an empty frame. */
const isFilled = (fill?: ColorValue) => Boolean(fill) && fill !== COLORS.TRANSPARENT;

/** While it is disabled, seen on white and on grey: to fade it would take its label along. */
const FLAT = { fill: COLORS.ATHENS_GRAY, ink: INK.quiet };
const FLAT_ON_DARK = { fill: COLORS.RHINO, ink: INK_ON_DARK.quiet };

const styles = StyleSheet.create({
  button: {
    width: '100%',
    height: scaleHeight(60),
    borderRadius: scaleHeight(12),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.TRANSPARENT,
  },
  shadow: {
    shadowColor: COLORS.PICTON_BLUE,
    shadowOffset: { width: 0, height: 6 },
    shadowOpacity: 0.25,
    shadowRadius: 5.65,
    elevation: 3,
  },
  label: { ...TEXT.row, fontFamily: FONTS.SEMI },
});
