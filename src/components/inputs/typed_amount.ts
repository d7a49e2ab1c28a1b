/** Whether this phone's region writes 0,5: then its number pad has a comma and no point. */
export const HAS_DECIMAL_COMMA = (0.5).toLocaleString().includes(',');

/**
 * Plain number text of what was typed into a field that groups thousands. A comma groups, and is dropped, but
 * for the one that a region with decimal commas types for the point.
 */
export function typedAmount(text: string, shown: string, hasDecimalComma = HAS_DECIMAL_COMMA): string {
  const point = hasDecimalComma && !text.includes('.') ? decimalComma(text, shown) : -1;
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
