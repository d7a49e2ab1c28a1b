import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { TEXT } from '@/config/theme';
import { growingField } from '@/platform/growing_field';
import { scaleHeight } from '@/platform/scale';
import { BaseInput } from './base_input';

type Props = ComponentProps<typeof BaseInput> & {
  value: string;
  onChangeText: (address: string) => void;
};

/** For an address of a crypto-asset. All of it is in sight, on as many lines as that takes. */
export const AddressInput = ({ onChangeText, ...field }: Props) => (
  <BaseInput
    multiline
    submitBehavior="blurAndSubmit"
    autoCapitalize="none"
    autoComplete="off"
    autoCorrect={false}
    spellCheck={false}
    onChangeText={(text) => onChangeText(readAddress(text))}
    style={styles.field}
    placeholderStyle={styles.text}
    {...field}
  />
);

/** Return doesn't break it, and one that was copied from several lines is one again. */
export const readAddress = (text: string) => text.replace(/\s*[\r\n]\s*/g, '').trim();

const text = { fontSize: TEXT.row.fontSize, lineHeight: TEXT.row.lineHeight };
const styles = StyleSheet.create({
  text,
  field: {
    ...text,
    ...growingField,
    minHeight: scaleHeight(42),
    paddingVertical: scaleHeight(10),
    textAlignVertical: 'center',
  },
});
