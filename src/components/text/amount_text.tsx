import { type StyleProp, StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import { TEXT } from '@/config/theme';
import { type AmountLook, amountText, type Unit } from '@/utils/amount_text';
import type { BigNumber } from '@/utils/decimal';
import { fitText } from './fitting_text';
import { numberStyle } from './number_style';
import { useTextSize } from './text_size';

type Props = Omit<TextProps, 'children'> &
  AmountLook & {
    /** Undefined or null until the amount is known. */
    children?: BigNumber.Value | null;
    /** Product or currency of the amount. */
    of?: Unit;
    /** Available width. The amount stays on one line, in a smaller font if necessary. */
    room?: number;
    style?: StyleProp<TextStyle>;
  };

/** Shows an amount of a product or currency. */
export function AmountText({ children, of, prefix, isBare, room, style, ...rest }: Props) {
  const textSize = useTextSize();
  const text = amountText(children, of, { prefix, isBare });
  const look = StyleSheet.flatten<TextStyle>([numberStyle, style]);
  const fitting = room ? fitText(text, room, look.fontSize ?? TEXT.caption.fontSize) : undefined;
  return (
    <Text {...textSize} {...fitting?.limits} style={[look, fitting?.style]} {...rest}>
      {text}
    </Text>
  );
}
