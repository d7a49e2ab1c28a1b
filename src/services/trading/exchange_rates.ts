import { type BigNumber, decimalOrZero } from '@/utils/decimal';

/** By symbol, how many units of the currency one CAD buys. */
export type ExchangeRates = Readonly<Record<string, number>>;

const CAD = 'CAD';

export const getExchangeRate = (rates?: ExchangeRates | null, symbol?: string): number | undefined =>
  rates && symbol ? rates[symbol] : undefined;

/** An amount, a price or a notional value in some currency, in CAD. Nothing while its rate isn't known. */
export function toCad(
  amount: BigNumber.Value,
  symbol: string | undefined,
  rates: ExchangeRates | null | undefined,
): string | undefined {
  const rate = decimalOrZero(symbol === CAD ? 1 : getExchangeRate(rates, symbol));
  return rate.isZero() ? undefined : decimalOrZero(amount).div(rate).toFixed();
}
