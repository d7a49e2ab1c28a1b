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
import { withOpener } from './opener';
import { useOnePress } from './use_one_press';

type Props = PropsWithChildren<
  Pick<TouchableOpacityProps, 'disabled' | 'hitSlop' | 'onLayout' | 'activeOpacity' | 'testID'> & {
    /** Label of the button. Ignored if there are children. */
    text?: AnyText;
    /**
     * If `onPress` returns a promise, further presses are ignored until the promise settles. Therefore, the promise
     * must always settle.
     */
    onPress?: () => unknown;
    style?: StyleProp<ViewStyle>;
    textStyle?: StyleProp<TextStyle>;
    gradient?: boolean;
    /** Colours of the gradient from top to bottom. */
    gradientColors?: readonly [ColorValue, ColorValue, ...ColorValue[]];
    gradientStyle?: StyleProp<ViewStyle>;
    /** True on dark backgrounds. Only affects the colours of a disabled button. */
    isOnDark?: boolean;
    innerRef?: (element: View) => void;
    /** Label for screen readers. Required if the children contain no text. */
    accessibilityLabel?: string;
  }
>;

/** Standard button. To show that its action is running, disable the button or change its content. */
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
  const disabledColors = isOnDark ? DISABLED_ON_DARK : DISABLED;
  const ink = borderWidth && !isFilled(fill) ? INK.link : labelOn(fill);
  const color = disabled ? disabledColors.ink : ink;
  const content =
    children ?? (text ? <BaseText textKey={text} style={[styles.label, { color }, textStyle]} /> : null);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={activeOpacity || 0.7}
      disabled={disabled}
      onPress={withOpener(press)}
      ref={(element) => {
        if (element) innerRef?.(element);
      }}
      style={[
        styles.button,
        isFilled(fill) && !disabled && styles.shadow,
        style,
        disabled && { backgroundColor: disabledColors.fill },
      ]}
      {...rest}
    >
      {gradient ? (
        <LinearGradient
          colors={disabled ? [disabledColors.fill, disabledColors.fill] : gradientColors}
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

/**
 * Only filled buttons have a shadow. Without a fill, phones would draw the shadow around the letters, and browsers
 * would draw it around the empty outline.
 */
const isFilled = (fill?: ColorValue) => Boolean(fill) && fill !== COLORS.TRANSPARENT;

/**
 * Colours of a disabled button, visible on white and on grey. Reducing the button's opacity instead would make the
 * label hard to read.
 */
const DISABLED = { fill: COLORS.ATHENS_GRAY, ink: INK.quiet };
const DISABLED_ON_DARK = { fill: COLORS.RHINO, ink: INK_ON_DARK.quiet };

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
