import { decimal } from '@/utils/decimal';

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

/**
 * Returns how many Canadian dollars the user receives for the quote's US dollars, before and after the fee. Both
 * amounts are whole cents. The returned fee is their difference, so that the amounts on the screen add up.
 */
export function getCadAmounts({ amount, price, fee }: Quote) {
  const exact = decimal(amount).times(decimal(price));
  const [exchanged, total] = [exact.dp(2), exact.minus(decimal(fee)).dp(2)];
  return { exchanged, fee: exchanged.minus(total), total };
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
  return sold.eq(quote.amount) && bought.minus(getCadAmounts(quote).total).abs().lte(TOLERANCE);
}
