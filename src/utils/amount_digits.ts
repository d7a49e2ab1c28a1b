const DOLLARS = ['CAD', 'USD'];

/** How an amount of an asset is written: dollars with their cents, all else with the digits that it has. */
export const amountDigits = (symbol: string, decimalScale: number) =>
  DOLLARS.includes(symbol)
    ? { decimalScale: 2, fixedDecimalScale: true }
    : { decimalScale, fixedDecimalScale: false };

/** The same for a finished text, such as "~ 1,234.5678". Cut, so that nobody is promised more than comes. */
export function withCents(text: string, symbol: string): string {
  if (!DOLLARS.includes(symbol) || !/\d/.test(text)) return text;
  const [whole, cents = ''] = text.split('.');
  return `${whole}.${cents.padEnd(2, '0').slice(0, 2)}`;
}
