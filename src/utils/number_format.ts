// These functions must be worklets, because charts call them on the UI thread.

/**
 * Removes the commas between thousands from a typed amount. A comma at the end becomes a decimal point, because some
 * keyboards have a comma instead of a point.
 */
export function removeCommas(text: string): string {
  'worklet';
  return text.endsWith(',') ? `${text.slice(0, -1)}.` : text.replace(/,/g, '');
}

/**
 * Adds commas between thousands to an amount. Keeps a decimal point at the end, because the user could still be typing.
 */
export function addCommas(text: string): string {
  'worklet';
  const [integer = '', decimals] = text.split('.');
  const grouped = removeCommas(integer).replace(/(\d)(?=(\d{3})+(?!\d))/g, '$1,');
  return decimals || text.endsWith('.') ? `${grouped}.${decimals}` : grouped;
}

export function replaceCommaWithDot(text?: string | null): string {
  return (text ?? '').replace(/,/g, '.');
}
