import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';
import { BaseInput } from './base_input';

type Props = Omit<ComponentProps<typeof BaseInput>, 'placeholder' | 'maxLength'> & { placeholder?: AnyText };

export const CODE_LENGTH = 6;

/**
 * Returns the typed or pasted code, which may look like "123 456" or be part of a message. Returns undefined if a
 * message contains no code or several.
 */
export function parseCode(text: string): string | undefined {
  const code = text.replace(/\s/g, '');
  if (code.length <= CODE_LENGTH) return code;
  const [found, ...others] = text.match(/\b\d{6}\b/g) ?? [];
  return others.length ? undefined : found;
}

/**
 * Text field for a six-digit confirmation code. The digits are large unless the field has a label, as it does in forms.
 */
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
