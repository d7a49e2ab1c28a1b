import { addCommas } from '@/utils/number_format';

/** A text that a field held, and what each of its signs stood for: a digit, the point, or nothing (a blank). */
export type Held = { text: string; meaning: string };

export type AmountLimits = {
  /** What is typed beyond them is cut. */
  decimals?: number;
  /** Of the text with its commas. */
  maxLength?: number;
};

type Change = {
  /** What the field holds now. */
  text: string;
  /** Where that left the caret, if the phone tells. */
  caret?: number;
  /** What it held before, the latest first. */
  held: readonly [Held, ...Held[]];
  /** Whether the phone writes 0,5. */
  hasDecimalComma: () => boolean;
};

export type ParsedAmount = Held & {
  /** Plain: digits, and a point at the most. */
  amount: string;
  /** Behind so many signs of it. */
  caret: number;
};

/** What a field shows, in which commas only group. */
export const heldText = (text: string): Held => ({ text, meaning: text.replaceAll(',', ' ') });

/** The amount that was typed or pasted; nothing where it can't be read. */
export function parseAmount(change: Change, limits: AmountLimits = {}): ParsedAmount | undefined {
  const { text, held } = change;
  const keys = held.map((before) => parseKeys(change, before)).find((one) => one !== undefined);
  const meaning = keys ? keys.meaning : parseWhole(text, change.hasDecimalComma);
  if (meaning === undefined) return undefined;

  const plain = (signs: string) => signs.replaceAll(' ', '');
  const isShortened = keys?.isShortened ?? false;
  const typed = plain(meaning);
  const zeros = /^0+(?=\d)/.exec(typed)?.[0].length ?? 0;
  const start = typed.startsWith('.') && !isShortened ? '0' : '';
  const complete = start + typed.slice(zeros);
  const amount = isShortened ? complete : cut(complete, held[0].text.length, limits);
  if (amount === undefined) return undefined;
  const caret = plain(meaning.slice(0, change.caret)).length - zeros + start.length;
  return { text, meaning, amount, caret: Math.min(Math.max(caret, 0), amount.length) };
}

/** Keys that were pressed so fast that they arrive as one change. */
const FAST_KEYS = /^\d+$|^\d*[.,]\d{0,2}$/;

/**
 * One sign more than before, or only fewer: the commas between the digits were the field's own. Nothing if it was
 * another kind of change; one without a meaning if the key has none.
 */
function parseKeys({ text, caret }: Change, { text: before, meaning }: Held) {
  const end = caret === undefined ? sameAtEnd(before, text) : text.length - caret;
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
  const signs = added.replace(/[.,]/, hasPoint ? ' ' : '.');
  return { meaning: meaning.slice(0, start) + signs + meaning.slice(kept.length), isShortened: !added };
}

function sameAtEnd(a: string, b: string): number {
  let same = 0;
  while (same < Math.min(a.length, b.length) && a.at(-1 - same) === b.at(-1 - same)) same++;
  return same;
}

/** "$", "CA$", "$ US", "BTC". */
const UNIT = '(?:[A-Z]{0,3}[$£¥\\u20a0-\\u20cf](?:\\s?[A-Z]{2,3})?|[A-Z]{2,})?';
const ONE_NUMBER = new RegExp(`^${UNIT}\\s?([\\d.,](?:[\\d.,\\s]*[\\d.,])?)\\s?${UNIT}$`);
const IN_GROUPS = /^(?:\d*|[1-9]\d{0,2}([.,\s])\d{3}(?:\1\d{3})*)$/;
/** A lone comma that may group as well as be the point. */
const UNCLEAR = /^[1-9]\d{0,2},\d{3}$/;

/** The meaning of a text from elsewhere, in which commas and points can stand for either. */
function parseWhole(text: string, hasDecimalComma: () => boolean): string | undefined {
  const number = ONE_NUMBER.exec(text.trim())?.[1];
  if (!number || !/\d/.test(number)) return undefined;
  const signs = number.match(/[.,]/g) ?? [];
  const last = signs.at(-1) ?? '';
  const isDecimal =
    signs.length === 1
      ? last === '.' || !UNCLEAR.test(number) || hasDecimalComma()
      : signs.some((sign) => sign !== last);
  const point = isDecimal ? number.lastIndexOf(last) : number.length;
  const whole = number.slice(0, point);
  const decimals = number.slice(point + 1);
  if (!IN_GROUPS.test(whole) || !/^\d*$/.test(decimals)) return undefined;
  const start = text.indexOf(number);
  const meaning = whole.replace(/\D/g, ' ') + (isDecimal ? `.${decimals}` : '');
  return meaning.padStart(start + meaning.length).padEnd(text.length);
}

/** Decimals go that are too many, or have no room beside the digits before them. */
function cut(amount: string, shownLength: number, { decimals, maxLength }: AmountLimits): string | undefined {
  const [whole = '', fraction] = amount.split('.');
  const fitting = fraction === undefined ? whole : `${whole}.${fraction.slice(0, decimals)}`;
  const excess = maxLength ? addCommas(fitting).length - Math.max(maxLength, shownLength) : 0;
  if (excess <= 0) return fitting;
  return excess <= fitting.length - whole.length ? fitting.slice(0, -excess) : undefined;
}
