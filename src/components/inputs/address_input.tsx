import type { ComponentProps } from 'react';
import { TEXT } from '@/config/theme';
import { BaseInput } from './base_input';

type Props = ComponentProps<typeof BaseInput> & {
  value: string;
  onChangeText: (address: string) => void;
};

/** Text field for a crypto address. Grows until the whole address is visible. */
export const AddressInput = ({ onChangeText, ...field }: Props) => (
  <BaseInput
    multiline
    submitBehavior="blurAndSubmit"
    autoCapitalize="none"
    autoComplete="off"
    autoCorrect={false}
    spellCheck={false}
    onChangeText={(text) => onChangeText(parseAddress(text))}
    placeholderStyle={text}
    {...field}
  />
);

/**
 * Matches a line that can be a part of a crypto address. Lines with only digits don't match, because they are more
 * likely a tag or memo that was copied together with the address.
 */
const PIECE = /^\d*[a-z][a-z\d]*$/i;

/**
 * Removes the line breaks from a copied crypto address. If one of the lines looks like a tag or memo, replaces the line
 * breaks with spaces instead, so that the tag or memo doesn't become part of the address.
 */
export function parseAddress(text: string): string {
  const lines = text.trim().split(/\s*[\r\n]\s*/);
  return lines.join(lines.every((line) => PIECE.test(line)) ? '' : ' ');
}

const text = { fontSize: TEXT.row.fontSize, lineHeight: TEXT.row.lineHeight };
