import { isDollars } from '@/utils/amount_text';
import { type BigNumber, decimalIfKnown, decimalOrZero } from '@/utils/decimal';
import type { FeeRequest } from '../engine_calls';

/** Number of decimals of fees and received amounts in order forms. */
export const FEE_DIGITS = 8;

/** Shown instead of an amount that isn't known yet. */
export const UNKNOWN_AMOUNT = '--.--';

/**
 * Formats an amount of an order form without its symbol. Shows fractions of a cent, too, because the fee for a small
 * order can be less than a cent.
 */
export function orderAmount(amount: BigNumber.Value | undefined, symbol: string): string {
  const value = decimalIfKnown(amount).dp(FEE_DIGITS);
  if (!value.isFinite()) return UNKNOWN_AMOUNT;
  return value.toFormat(Math.max(value.dp() ?? 0, isDollars(symbol) ? 2 : 0));
}

/** Formats an amount with its symbol. An unknown amount becomes "--.-- BTC", for example. */
export const orderAmountText = (amount: BigNumber.Value | undefined, symbol: string) =>
  `${orderAmount(amount, symbol)} ${symbol}`;

/**
 * Returns the fee for an order whose amount has changed. Scales the known fee in proportion to the amount from which it
 * is deducted, so that the app doesn't have to request the fee again.
 */
export const scaleFee = (fee: string | undefined, amountBefore: string, amount: string): string =>
  decimalOrZero(fee).times(decimalOrZero(amount)).div(amountBefore).dp(FEE_DIGITS).toFixed();

/** Returns true if two fee requests are for the same order. Their market prices may differ. */
export function isFeeOf({ Amount, Side, OrderType, Price }: FeeRequest, previous?: FeeRequest): boolean {
  const isSame = previous?.Amount === Amount && previous.Side === Side && previous.OrderType === OrderType;
  return (
    isSame && (previous.Price === Price || (typeof Price === 'number' && typeof previous.Price === 'number'))
  );
}

/**
 * Formats a fee and the amount that the user receives after the fee has been deducted from `income`. The symbol is that
 * of both amounts.
 */
export function feeTexts(income: string, symbol: string, fee?: string) {
  const amount = decimalOrZero(fee).dp(FEE_DIGITS); // the received amount must match the fee on the screen
  if (amount.isZero() || !income) return { fee: UNKNOWN_AMOUNT, received: UNKNOWN_AMOUNT };
  return {
    fee: orderAmount(amount, symbol),
    received: orderAmount(decimalOrZero(income).minus(amount), symbol),
  };
}
