import { type BigNumber, decimal, decimalOrZero } from '@/utils/decimal';

/** What is typed, in either currency. */
export type Entry = {
  usd: string;
  /** Only as long as this was typed last; else it follows from the other. */
  cad?: string;
};

export const typeCad = (cad: string, rate: BigNumber.Value): Entry => ({
  usd: cad && decimalOrZero(cad).div(rate).dp(2).toFixed(),
  cad,
});

/** Empty until the rate is known. */
export const cadOf = ({ usd, cad }: Entry, rate?: BigNumber.Value): string =>
  cad ?? (usd && rate ? decimalOrZero(usd).times(rate).dp(10).toFixed() : '');

/** What an amount has to keep to; there is nothing to compare with until the balance is known. */
type Limits = { available?: string; minimum: BigNumber.Value };

export const exceedsBalance = ({ usd }: Entry, { available }: Limits): boolean =>
  available !== undefined && decimalOrZero(usd).gt(available);

export const canAskForQuote = (entry: Entry, limits: Limits): boolean =>
  limits.available !== undefined &&
  decimal(entry.usd).gt(0) &&
  decimal(entry.usd).gte(limits.minimum) &&
  !exceedsBalance(entry, limits);
