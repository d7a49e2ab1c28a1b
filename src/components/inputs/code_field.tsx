import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';
import { BaseInput } from './base_input';

type Props = Omit<ComponentProps<typeof BaseInput>, 'placeholder' | 'maxLength'> & { placeholder?: AnyText };

export const CODE_LENGTH = 6;

/** What was typed or pasted, also as "123 456" or with the whole message; nothing if that holds no code, or several. */
export function parseCode(text: string): string | undefined {
  const code = text.replace(/\s/g, '');
  if (code.length <= CODE_LENGTH) return code;
  const [found, ...others] = text.match(/\b\d{6}\b/g) ?? [];
  return others.length ? undefined : found;
}

/** For the six digits that prove who somebody is: large on a page of its own, like its neighbours in a form that names it. */
export const CodeField = ({ label, placeholder = '', onChangeText, ...rest }: Props) => (
  <BaseInput
    accessibilityLabel={i18n.t(label || 'spoken:code')}
    label={label}
    placeholder={placeholder}
    keyboardType="number-pad"
    autoComplete="one-time-code"
    autoCapitalize="none"
    returnKeyType="next"
    style={label ? null : styles.large}
    onChangeText={(text) => {
      const code = parseCode(text);
      if (code !== undefined) onChangeText?.(code);
    }}
    {...rest}
  />
);

const styles = StyleSheet.create({
  large: {
    ...TEXT.figure,
    height: scaleHeight(56),
    textAlign: 'center',
  },
});
