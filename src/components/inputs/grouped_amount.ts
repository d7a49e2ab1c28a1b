/** Whether this phone's region writes 0,5: then its number pad has a comma and no point. */
const HAS_DECIMAL_COMMA = (0.5).toLocaleString().includes(',');

/** Pasted into an empty field: a comma that can't group thousands, as in "0,5" or "12,50". */
const PASTED_DECIMAL = /^(0,\d+|\d+,\d{1,2})$/;

/**
 * Plain number text of what was typed or pasted into a field that groups thousands. Blanks and commas group, and are
 * dropped, but for the comma that is typed for the point: after a lone zero, or where a region's number pad has no other.
 */
export function ungrouped(entered: string, shown: string, hasDecimalComma = HAS_DECIMAL_COMMA): string {
  const text = entered.replace(/\s/g, '');
  if (!shown && PASTED_DECIMAL.test(text)) return text.replace(',', '.');
  const isPoint = hasDecimalComma || text.startsWith('0,'); // no thousands come after a lone zero
  const point = isPoint && !text.includes('.') ? decimalComma(text, shown) : -1;
  if (point < 0) return text.replaceAll(',', '');
  return `${text.slice(0, point).replaceAll(',', '')}.${text.slice(point + 1).replaceAll(',', '')}`;
}

function decimalComma(text: string, shown: string): number {
  // a digit typed so fast that the field still holds the comma that was just read as a point
  const point = shown.indexOf('.');
  if (point >= 0 && text.startsWith(`${shown.slice(0, point)},`)) return point;
  // "1," that is left of "1,234" was not typed
  return text.endsWith(',') && !shown.startsWith(text) ? text.length - 1 : -1;
}

/** Room for the commas between the digits. */
export const lengthWithCommas = (maxLength?: number) =>
  maxLength ? Math.ceil(maxLength + maxLength / 3 - 1) : maxLength;
