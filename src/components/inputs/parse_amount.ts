import { addCommas } from '@/utils/number_format';

export type FieldText = {
  /** Text of the field, for example "1,234.50". */
  text: string;
  /**
   * Copy of `text` with a space in place of every character that is neither a digit nor the decimal point: "1 234.50".
   */
  meaning: string;
};

export type FieldLimits = {
  /** Maximum number of decimals. Excess decimals are cut off. */
  decimals?: number;
  /** Maximum length of the amount, including the commas between thousands. */
  maxLength?: number;
};

type Change = {
  /** Text of the field after the user has edited it. */
  text: string;
  /** Position of the caret after the user has edited the text. Undefined if the phone doesn't report it. */
  caret?: number;
  /** Texts that the field contained before the edit, latest first. */
  previousTexts: readonly [FieldText, ...FieldText[]];
  /** Returns true if the phone's region writes decimals with a comma, as in "0,5". */
  hasDecimalComma: () => boolean;
};

export type ParsedAmount = FieldText & {
  /** Amount as plain digits, with at most one decimal point. */
  amount: string;
  /** Position of the caret in `amount`. */
  caret: number;
};

/** Parses text that an amount field itself has formatted. In such text, commas only separate thousands. */
export const parseShownText = (text: string): FieldText => ({ text, meaning: text.replaceAll(',', ' ') });

/** Returns the amount that was typed or pasted, or undefined if the text isn't an amount. */
export function parseAmount(change: Change, limits: FieldLimits = {}): ParsedAmount | undefined {
  const { text, previousTexts } = change;
  const keys = previousTexts.map((before) => parseKeys(change, before)).find((one) => one !== undefined);
  const meaning = keys ? keys.meaning : parsePastedText(text, change.hasDecimalComma);
  if (meaning === undefined) return undefined;

  const withoutBlanks = (characters: string) => characters.replaceAll(' ', '');
  const isShortened = keys?.isShortened ?? false;
  const typed = withoutBlanks(meaning);
  const zeros = /^0+(?=\d)/.exec(typed)?.[0].length ?? 0;
  const start = typed.startsWith('.') && !isShortened ? '0' : '';
  const complete = start + typed.slice(zeros);
  const amount = isShortened ? complete : applyLimits(complete, previousTexts[0].text.length, limits);
  if (amount === undefined) return undefined;
  const caret = withoutBlanks(meaning.slice(0, change.caret)).length - zeros + start.length;
  return { text, meaning, amount, caret: Math.min(Math.max(caret, 0), amount.length) };
}

/**
 * Matches digits with at most one decimal separator. If the user types quickly, the phone can report several such
 * characters as one change.
 */
const FAST_KEYS = /^\d+$|^\d*[.,]\d{0,2}$/;

/**
 * Parses the text of an amount field after a key press. The result's `meaning` is undefined if the typed character
 * isn't allowed. Returns undefined if the text was pasted.
 */
function parseKeys({ text, caret }: Change, { text: before, meaning }: FieldText) {
  const end = caret === undefined ? countEqualAtEnd(before, text) : text.length - caret;
  if (!before.endsWith(text.slice(text.length - end))) return undefined;
  const kept = before.slice(0, before.length - end);
  const entered = text.slice(0, text.length - end);
  let start = 0;
  while (start < kept.length && kept[start] === entered[start]) start++;

  const added = entered.slice(start);
  const isReplaced = start < kept.length;
  const rest = meaning.slice(0, start) + meaning.slice(kept.length);
  const hasPoint = rest.includes('.');
  const isFast = !isReplaced && before !== '' && FAST_KEYS.test(added) && !(hasPoint && /[.,]/.test(added));
  const isOne = added.length === 1 && !(isReplaced && caret === undefined);
  if (added && !isOne && !isFast) return undefined;
  if (/[^\d., ]/.test(added)) return { meaning: undefined, isShortened: false };
  const characters = added.replace(/[.,]/, hasPoint ? ' ' : '.');
  return { meaning: meaning.slice(0, start) + characters + meaning.slice(kept.length), isShortened: !added };
}

function countEqualAtEnd(a: string, b: string): number {
  let same = 0;
  while (same < Math.min(a.length, b.length) && a.at(-1 - same) === b.at(-1 - same)) same++;
  return same;
}

/** Matches a currency such as "$", "CA$", "$ US" or "BTC". */
const UNIT = '(?:[A-Z]{0,3}[$£¥\\u20a0-\\u20cf](?:\\s?[A-Z]{2,3})?|[A-Z]{2,})?';
const ONE_NUMBER = new RegExp(`^${UNIT}\\s?([\\d.,](?:[\\d.,\\s]*[\\d.,])?)\\s?${UNIT}$`);
const IN_GROUPS = /^(?:\d*|[1-9]\d{0,2}([.,\s])\d{3}(?:\1\d{3})*)$/;
/** Matches numbers such as "1,234", whose comma can separate either thousands or decimals. */
const AMBIGUOUS = /^[1-9]\d{0,2},\d{3}$/;

/** Parses pasted text, in which both commas and points can separate thousands or decimals. */
function parsePastedText(text: string, hasDecimalComma: () => boolean): string | undefined {
  const number = ONE_NUMBER.exec(text.trim())?.[1];
  if (!number || !/\d/.test(number)) return undefined;
  const characters = number.match(/[.,]/g) ?? [];
  const last = characters.at(-1) ?? '';
  const isDecimal =
    characters.length === 1
      ? last === '.' || !AMBIGUOUS.test(number) || hasDecimalComma()
      : characters.some((character) => character !== last);
  const point = isDecimal ? number.lastIndexOf(last) : number.length;
  const whole = number.slice(0, point);
  const decimals = number.slice(point + 1);
  if (!IN_GROUPS.test(whole) || !/^\d*$/.test(decimals)) return undefined;
  const start = text.indexOf(number);
  const meaning = whole.replace(/\D/g, ' ') + (isDecimal ? `.${decimals}` : '');
  return meaning.padStart(start + meaning.length).padEnd(text.length);
}

/**
 * Cuts off decimals that exceed the allowed number of decimals or make the text too long. Returns undefined if the text
 * is too long even without decimals.
 */
function applyLimits(
  amount: string,
  shownLength: number,
  { decimals, maxLength }: FieldLimits,
): string | undefined {
  const [whole = '', fraction] = amount.split('.');
  const fitting = fraction === undefined ? whole : `${whole}.${fraction.slice(0, decimals)}`;
  const excess = maxLength ? addCommas(fitting).length - Math.max(maxLength, shownLength) : 0;
  if (excess <= 0) return fitting;
  return excess <= fitting.length - whole.length ? fitting.slice(0, -excess) : undefined;
}
