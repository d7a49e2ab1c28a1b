import { type BigNumber, decimalOrZero } from '@/utils/decimal';

/** Exchange rates by currency symbol. Each rate is the number of units that one Canadian dollar buys. */
export type ExchangeRates = Readonly<Record<string, number>>;

const CAD = 'CAD';

export const getExchangeRate = (rates?: ExchangeRates | null, symbol?: string): number | undefined =>
  rates && symbol ? rates[symbol] : undefined;

/** Converts an amount to CAD. Returns undefined if the exchange rate is unknown. */
export function toCad(
  amount: BigNumber.Value,
  symbol: string | undefined,
  rates: ExchangeRates | null | undefined,
): string | undefined {
  const rate = decimalOrZero(symbol === CAD ? 1 : getExchangeRate(rates, symbol));
  return rate.isZero() ? undefined : decimalOrZero(amount).div(rate).toFixed();
}
