import { type StyleProp, StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import { TEXT } from '@/config/theme';
import { type AmountLook, amountText, type Unit } from '@/utils/amount_text';
import type { BigNumber } from '@/utils/decimal';
import { fittingText } from './fitting_text';
import { numberStyle } from './number_style';
import { useTextSize } from './text_size';

type Props = Omit<TextProps, 'children'> &
  AmountLook & {
    /** Absent while it isn't known. */
    children?: BigNumber.Value | null;
    /** What it is an amount of. */
    of?: Unit;
    /** The width that it has. There it stands on one line, smaller if it must. */
    room?: number;
    style?: StyleProp<TextStyle>;
  };

/** How much there is of something, or what something is worth. */
export function AmountText({ children, of, prefix, isBare, room, style, ...rest }: Props) {
  const textSize = useTextSize();
  const text = amountText(children, of, { prefix, isBare });
  const look = StyleSheet.flatten<TextStyle>([numberStyle, style]);
  const fitting = room ? fittingText(text, room, look.fontSize ?? TEXT.caption.fontSize) : undefined;
  return (
    <Text {...textSize} {...fitting?.limits} style={[look, fitting?.style]} {...rest}>
      {text}
    </Text>
  );
}
