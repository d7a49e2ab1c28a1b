import { type BigNumber, decimal } from '@/utils/decimal';

/** An offer of the back end to convert US dollars to Canadian dollars at a fixed price. */
export type Quote = {
  amount: string;
  /** Price of one US dollar in Canadian dollars. */
  price: string;
  fee: string;
  reservationId: string;
  /** Time at which the quote arrived, in ms. */
  receivedAt: number;
};

/** How long a quote is valid, in seconds. */
export const QUOTE_SECONDS = 10;

export const isExpired = ({ receivedAt }: Quote) => Date.now() - receivedAt >= QUOTE_SECONDS * 1000;

/** Maximum number of decimals of amounts and prices on the conversion page. */
const QUOTE_DIGITS = 4;

/** Formats an amount or a price for the conversion page, without trailing zeros. */
export const formatQuoted = (value: BigNumber.Value) => decimal(value).dp(QUOTE_DIGITS).toFormat();

/**
 * Returns how many Canadian dollars the user receives for the quote's US dollars, before and after the fee. All amounts
 * have at most `QUOTE_DIGITS` decimals, and the total is the difference of the others, so that the rows add up.
 */
export function getCadAmounts({ amount, price, fee }: Quote) {
  const exchanged = decimal(amount).times(decimal(price)).dp(QUOTE_DIGITS);
  const shownFee = decimal(fee).dp(QUOTE_DIGITS);
  return { exchanged, fee: shownFee, total: exchanged.minus(shownFee) };
}

/** Balances of an account in US and Canadian dollars. An unknown balance is "NaN". */
export type DollarBalances = { usd: string; cad: string };

/**
 * Tolerance for the received amount, in Canadian dollars. The fee is an estimate, and the engine pays out whole cents.
 */
const TOLERANCE = 0.01;

/** Returns true if the balances have changed by the amounts in the quote. */
export function matchesQuote(quote: Quote, before: DollarBalances, after: DollarBalances): boolean {
  const sold = decimal(before.usd).minus(after.usd);
  const bought = decimal(after.cad).minus(before.cad);
  return sold.eq(quote.amount) && bought.minus(getCadAmounts(quote).total.dp(2)).abs().lte(TOLERANCE);
}
