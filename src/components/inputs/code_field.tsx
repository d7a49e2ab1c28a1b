import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';
import { BaseInput } from './base_input';

type Props = Omit<ComponentProps<typeof BaseInput>, 'placeholder'> & { placeholder?: AnyText };

export const CODE_LENGTH = 6;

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
    onChangeText={(text) => onChangeText?.(text.replace(/\s/g, ''))} // as in a pasted "123 456"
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
