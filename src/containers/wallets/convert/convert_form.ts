import { type BigNumber, decimal, decimalOrZero } from '@/utils/decimal';

/** The amounts that the user typed into the conversion form. */
export type Entry = {
  usd: string;
  /** Amount in CAD if the user typed it. Otherwise undefined, because it is calculated from `usd`. */
  cad?: string;
};

export const typeCad = (cad: string, rate: BigNumber.Value): Entry => ({
  usd: cad && decimalOrZero(cad).div(rate).dp(2).toFixed(),
  cad,
});

/** Returns the text of the CAD field, which is empty until the rate has loaded. */
export const cadOf = ({ usd, cad }: Entry, rate?: BigNumber.Value): string =>
  cad ?? (usd && rate ? decimalOrZero(usd).times(rate).dp(10).toFixed() : '');

/** Limits for the amount of a conversion. The available balance is undefined until loaded. */
type Limits = { available?: string; minimum: BigNumber.Value };

export const exceedsBalance = ({ usd }: Entry, { available }: Limits): boolean =>
  available !== undefined && decimalOrZero(usd).gt(available);

export const canAskForQuote = (entry: Entry, limits: Limits): boolean =>
  limits.available !== undefined &&
  decimal(entry.usd).gt(0) &&
  decimal(entry.usd).gte(limits.minimum) &&
  !exceedsBalance(entry, limits);
