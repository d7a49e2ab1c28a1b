import { decimal } from '@/utils/decimal';
import { MathService } from '../math_service';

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

/** Returns how many Canadian dollars the user receives for the quote's US dollars, before and after the fee. */
export function getCadAmounts({ amount, price, fee }: Quote) {
  const exchanged = MathService.multiply(amount, price);
  return { exchanged, total: MathService.subtract(exchanged, fee) };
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
