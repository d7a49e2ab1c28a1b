import { type BigNumber, decimal } from '@/utils/decimal';
import { MathService } from '../math_service';

/** An amount of US dollars at the price that the back end holds for it, and what that costs. */
export type Quote = {
  amount: string;
  /** Canadian dollars for one. */
  price: BigNumber.Value;
  fee: BigNumber.Value;
  reservationId: string;
  /** When the price came. */
  at: number;
};

/** So long the back end holds a price. */
export const QUOTE_SECONDS = 10;

export const hasRunOut = ({ at }: Quote) => Date.now() - at >= QUOTE_SECONDS * 1000;

/** In Canadian dollars. */
export function figuresOf({ amount, price, fee }: Quote) {
  const exchanged = MathService.multiply(amount, price);
  return { exchanged, total: MathService.subtract(exchanged, fee) };
}

/** What an account has of both currencies. */
export type Balances = { usd: BigNumber.Value; cad: BigNumber.Value };

/** The fee is an estimate, and what it leaves goes into the account in whole cents. */
const CENT = 0.01;

/** Whether the balances have changed just as the conversion changes them. */
export function hasMoved(quote: Quote, before: Balances, after: Balances): boolean {
  const sold = decimal(before.usd).minus(after.usd);
  const bought = decimal(after.cad).minus(before.cad);
  return sold.eq(quote.amount) && bought.minus(figuresOf(quote).total).abs().lte(CENT);
}
