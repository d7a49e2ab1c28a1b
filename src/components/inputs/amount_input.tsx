import { type Ref, useLayoutEffect, useRef, useState } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { getCaret, getSelection } from '@/platform/caret';
import { hasDecimalComma } from '@/platform/decimal_comma';
import { addCommas } from '@/utils/number_format';
import { type FieldText, parseAmount, parseShownText } from './parse_amount';

type Selection = ReturnType<typeof getSelection>;

type Props = Omit<TextInputProps, 'onChange'> & {
  ref?: Ref<TextInput>;
  /** True to show commas between thousands. */
  isGrouped?: boolean;
  decimals?: number;
};

/**
 * Text field for an amount. `value` and `onChangeText` use plain digits with a decimal point, whatever the user types
 * or pastes.
 */
export function AmountInput({ value = '', onChangeText, isGrouped, decimals, maxLength, ...rest }: Props) {
  const shown = isGrouped ? addCommas(value) : value;
  /**
   * Text that the field contained before the app changed it, for example by adding commas or by calculating a new
   * amount. On a slow phone, the next key press can arrive before the field shows the change. The app then needs this
   * text to find out which key was pressed.
   */
  const earlierText = useRef<FieldText & { amount?: string }>(parseShownText(shown));
  const lastShown = useRef(shown);
  const caret = useRef<ReturnType<typeof getCaret>>(undefined);
  const [moveCaret, setMoveCaret] = useState<() => void>();
  /** Undefined while the field has no focus. */
  const selection = useRef<Selection>(undefined);

  useLayoutEffect(() => {
    if (earlierText.current.amount !== value) {
      earlierText.current = parseShownText(lastShown.current);
      keepSelection(selection.current, lastShown.current.length, shown.length);
    }
    lastShown.current = shown;
  }, [value, shown]);
  useLayoutEffect(() => moveCaret?.(), [moveCaret]);

  /**
   * Parses the text after the user has edited it. Keeps the caret between the same digits when the app adds or removes
   * commas before the caret.
   */
  function change(text: string) {
    const { at, move } = caret.current ?? {};
    const parsed = parseAmount(
      { text, caret: at, previousTexts: [parseShownText(shown), earlierText.current], hasDecimalComma },
      { decimals, maxLength: lengthWithCommas(maxLength) },
    );
    const next = parsed ? (isGrouped ? addCommas(parsed.amount) : parsed.amount) : shown;
    if (next !== text && at !== undefined) {
      const position = parsed
        ? positionAfter(next, parsed.caret)
        : Math.max(next.length - (text.length - at), 0);
      // The app replaces the typed text, for example to add commas. A caret at the end of the text stays there. In any
      // other position, the app must move the caret back between the same digits.
      const isAtEnd = at === text.length && position === next.length;
      if (!isAtEnd) setMoveCaret(() => () => move?.(position));
    }
    if (!parsed) return;
    earlierText.current = parsed;
    onChangeText?.(parsed.amount);
  }

  return (
    <TextInput
      {...rest}
      // Doesn't pass `maxLength` to the `TextInput`, because phones would cut pasted text before the app can parse it.
      // Android would also cut the formatted amount.
      onChange={(event) => {
        caret.current = getCaret(event);
      }}
      onSelectionChange={(event) => {
        selection.current = getSelection(event);
      }}
      onBlur={(event) => {
        selection.current = undefined;
        rest.onBlur?.(event);
      }}
      onChangeText={change}
      value={shown}
    />
  );
}

/**
 * Selects the same part of the text again after the app has changed the amount. Otherwise, digits that the user types
 * would be added to the new amount instead of replacing the selected one.
 */
function keepSelection(selection: Selection | undefined, previousLength: number, length: number) {
  if (!selection || selection.start === previousLength) return; // a caret at the end stays there
  const { start, end, select } = selection;
  select(start, end === previousLength ? length : end);
}

/** Returns the maximum length of an amount including the commas between thousands. */
const lengthWithCommas = (maxLength?: number) =>
  maxLength ? Math.ceil(maxLength + maxLength / 3 - 1) : maxLength;

/**
 * Converts a caret position in an amount without commas to the same position in the formatted amount. For example,
 * position 4 in "12345" is position 5 in "12,345".
 */
function positionAfter(shown: string, characters: number): number {
  let at = 0;
  for (let left = characters; left > 0; at++) if (shown[at] !== ',') left--;
  return at;
}
