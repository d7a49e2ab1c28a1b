import { type StyleProp, StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import { TEXT } from '@/config/theme';
import { fitText } from './fitting_text';
import { numberStyle } from './number_style';
import { useTextSize } from './text_size';

export type FormattedNumberProps = Omit<TextProps, 'children'> & {
  /** Available width. The number stays on one line, in a smaller font if necessary. */
  room?: number;
  style?: StyleProp<TextStyle>;
};

/** Shows a number that is already formatted. `AmountText` and `NumberText` format it. */
export function FormattedNumber({
  children,
  room,
  style,
  ...rest
}: FormattedNumberProps & { children: string }) {
  const textSize = useTextSize();
  const look = StyleSheet.flatten<TextStyle>([numberStyle, style]);
  const fitting = room ? fitText(children, room, look.fontSize ?? TEXT.caption.fontSize) : undefined;
  return (
    <Text {...textSize} {...fitting?.limits} style={[look, fitting?.style]} {...rest}>
      {children}
    </Text>
  );
}
