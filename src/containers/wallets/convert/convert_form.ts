import { MathService } from '@/services/math_service';
import { type BigNumber, decimal, decimalOrZero } from '@/utils/decimal';

/** What is typed, in either currency. */
export type Entry = {
  usd: string;
  /** Only as long as this was typed last; else it follows from the other. */
  cad?: string;
};

const USD_TEXT = /^(\d+(\.\d{0,2})?)?$/;
const CAD_TEXT = /^(\d+(\.\d{0,8})?)?$/;

/** What is no amount leaves the entry as it was. */
export const typeUsd = (entry: Entry, text: string): Entry => (USD_TEXT.test(text) ? { usd: text } : entry);

export function typeCad(entry: Entry, text: string, rate: BigNumber.Value): Entry {
  // what follows from the other currency may have more decimals than can be typed: they can be deleted
  const isShortened = cadOf(entry, rate).startsWith(text);
  if (!isShortened && !CAD_TEXT.test(text)) return entry;
  return { usd: text && MathService.divide(text, rate, 2), cad: text };
}

/** Empty until the rate is known. */
export const cadOf = ({ usd, cad }: Entry, rate?: BigNumber.Value): string =>
  cad ?? (usd && rate ? MathService.multiply(usd, rate, 10) : '');

/** What an amount has to keep to; there is nothing to compare with until the balance is known. */
type Limits = { available?: string; minimum: BigNumber.Value };

export const exceedsBalance = ({ usd }: Entry, { available }: Limits): boolean =>
  available !== undefined && decimalOrZero(usd).gt(available);

export const canAskForQuote = (entry: Entry, limits: Limits): boolean =>
  limits.available !== undefined &&
  decimal(entry.usd).gt(0) &&
  decimal(entry.usd).gte(limits.minimum) &&
  !exceedsBalance(entry, limits);
