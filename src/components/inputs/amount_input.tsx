import { type Ref, useLayoutEffect, useRef, useState } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { getCaret } from '@/platform/caret';
import { hasDecimalComma } from '@/platform/decimal_comma';
import { addCommas } from '@/utils/number_format';
import { heldText, type ParsedAmount, parseAmount } from './parse_amount';

type Props = Omit<TextInputProps, 'onChange'> & {
  ref?: Ref<TextInput>;
  /** Shows thousands with commas. */
  isGrouped?: boolean;
  decimals?: number;
};

/** The bare field of an amount: gives and gets it plain, whatever was typed or pasted. */
export function AmountInput({ value = '', onChangeText, isGrouped, decimals, maxLength, ...rest }: Props) {
  const shown = isGrouped ? addCommas(value) : value;
  /** What was read last: a slow phone may go on from it, having not shown yet what became of it. */
  const last = useRef<ParsedAmount>(undefined);
  const caret = useRef<ReturnType<typeof getCaret>>(undefined);
  const [target, setTarget] = useState<() => void>();

  useLayoutEffect(() => {
    if (last.current?.amount !== value) last.current = undefined;
  }, [value]);
  useLayoutEffect(() => target?.(), [target]);

  /** The caret stays between the same digits, though commas come and go before it. */
  function change(text: string) {
    const held = [heldText(shown), ...(last.current ? [last.current] : [])] as const;
    const { at, move } = caret.current ?? {};
    const read = parseAmount(
      { text, caret: at, held, hasDecimalComma },
      { decimals, maxLength: lengthWithCommas(maxLength) },
    );
    const next = read ? (isGrouped ? addCommas(read.amount) : read.amount) : shown;
    if (next !== text && at !== undefined) {
      const place = read ? behind(next, read.caret) : Math.max(next.length - (text.length - at), 0);
      const isAtEnd = at === text.length && place === next.length; // it stays there by itself
      if (!isAtEnd) setTarget(() => () => move?.(place));
    }
    if (!read) return;
    last.current = read;
    onChangeText?.(read.amount);
  }

  return (
    <TextInput
      {...rest}
      // no `maxLength`: phones would cut what is pasted before it is read, and Android also what is worked out
      onChange={(event) => {
        caret.current = getCaret(event);
      }}
      onChangeText={change}
      value={shown}
    />
  );
}

/** Room for the commas between the digits. */
const lengthWithCommas = (maxLength?: number) =>
  maxLength ? Math.ceil(maxLength + maxLength / 3 - 1) : maxLength;

/** The place in a text with commas that lies behind so many of its other signs. */
function behind(shown: string, signs: number): number {
  let at = 0;
  for (let left = signs; left > 0; at++) if (shown[at] !== ',') left--;
  return at;
}
