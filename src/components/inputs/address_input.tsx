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
    onChangeText={(text) => onChangeText(parseAddress(text))}
    style={styles.field}
    placeholderStyle={styles.text}
    {...field}
  />
);

/** A piece of an address. A number alone would rather be the tag or memo that was copied along. */
const PIECE = /^\d*[a-z][a-z\d]*$/i;

/** Return doesn't break it, and one that was copied in pieces is one again. What else stood in other lines stays apart. */
export function parseAddress(text: string): string {
  const lines = text.trim().split(/\s*[\r\n]\s*/);
  return lines.join(lines.every((line) => PIECE.test(line)) ? '' : ' ');
}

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
