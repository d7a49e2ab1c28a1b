import { type StyleProp, StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { TEXT } from '@/config/theme';
import { withPrefix } from '@/utils/amount_text';
import type { BigNumber } from '@/utils/decimal';
import { AnimatedText } from './animated_text';
import { fitText } from './fitting_text';
import { numberStyle } from './number_style';
import { formatNumber, type NumberLook } from './number_text_format';
import { useTextSize } from './text_size';

type Props = Omit<TextProps, 'children'> &
  NumberLook & {
    children?: BigNumber.Value | null;
    prefix?: string;
    suffix?: string;
    /**
     * Formatted text that can change without re-rendering the component. If set, all other formatting properties are
     * ignored.
     */
    animatedText?: SharedValue<string>;
    animatedColor?: SharedValue<string>;
    /** Available width. The number stays on one line, in a smaller font if necessary. */
    room?: number;
    style?: StyleProp<TextStyle>;
  };

/** Shows a price or a percentage. For amounts, use `AmountText`. */
export function NumberText({
  children,
  decimalScale,
  fixedDecimalScale,
  thousandSeparator,
  cutLength,
  prefix = '',
  suffix = '',
  animatedText,
  animatedColor,
  room,
  style,
  ...rest
}: Props) {
  const textSize = useTextSize();
  if (animatedText) return <AnimatedText text={animatedText} color={animatedColor} style={style} />;
  const look = { decimalScale, fixedDecimalScale, thousandSeparator, cutLength };
  const text = withPrefix(prefix, formatNumber(children, look)) + suffix;
  const fitting = room
    ? fitText(text, room, StyleSheet.flatten(style)?.fontSize ?? TEXT.caption.fontSize)
    : undefined;
  return (
    <Text {...textSize} {...fitting?.limits} style={[numberStyle, style, fitting?.style]} {...rest}>
      {text}
    </Text>
  );
}
