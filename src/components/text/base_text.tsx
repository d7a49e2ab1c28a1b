import { memo, type PropsWithChildren, type Ref } from 'react';
import { type StyleProp, StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import { COLORS, TEXT } from '@/config/theme';
import { type AnyText, i18n } from '@/translations';
import { useTextSize } from './text_size';

type Props = PropsWithChildren<
  TextProps & {
    /** Text to show instead of the children. */
    textKey?: AnyText;
    capitalize?: boolean;
    /** True to convert all letters except the first one to lower case. */
    firstLetterUp?: boolean;
    style?: StyleProp<TextStyle>;
    ref?: Ref<Text>;
  }
>;

/** Standard text. If the text has variables, translate it with `i18n.t` and pass the result as children. */
export const BaseText = memo(function BaseText({
  textKey,
  capitalize,
  firstLetterUp,
  style,
  children,
  ...rest
}: Props) {
  return (
    <Text {...useTextSize()} style={[baseTextStyle.text, style]} {...rest}>
      {textKey ? withCapitals(i18n.t(textKey), capitalize, firstLetterUp) : children}
    </Text>
  );
});

function withCapitals(text: string, capitalize?: boolean, firstLetterUp?: boolean) {
  if (capitalize) return text.toUpperCase();
  return firstLetterUp ? text.charAt(0) + text.slice(1).toLowerCase() : text;
}

export const baseTextStyle = StyleSheet.create({
  text: {
    ...TEXT.caption,
    textAlign: 'left',
    color: COLORS.HAITI,
  },
});
