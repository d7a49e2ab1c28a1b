import { amountText } from '@/utils/amount_text';
import { type BigNumber, decimalOrZero } from '@/utils/decimal';
import type { Asks } from '../engine_calls';
import { MathService } from '../math_service';
import { OrderSide } from './order_vocabulary';

/** Decimals to which every order form cuts fees and received amounts. */
export const FEE_DIGITS = 8;

/** Stands for an amount that isn't known yet. */
export const UNKNOWN_AMOUNT = '--.--';

/** An amount of an order form. */
export const orderAmount = (amount: BigNumber.Value | undefined, symbol: string): string =>
  amountText(amount, { symbol, decimalPlaces: FEE_DIGITS }, { isBare: true, unknown: UNKNOWN_AMOUNT });

/** The same with its symbol, also behind what isn't known yet. */
export const orderAmountText = (amount: BigNumber.Value | undefined, symbol: string) =>
  `${orderAmount(amount, symbol)} ${symbol}`;

type Question = Asks<'GetOrderFee'>;

/** Whether a fee was asked for the order as it stands; the market's own price may have moved since. */
export function isFeeOf({ Amount, Side, OrderType, Price }: Question, answered?: Question): boolean {
  const isSame = answered?.Amount === Amount && answered.Side === Side && answered.OrderType === OrderType;
  return (
    isSame && (answered.Price === Price || (typeof Price === 'number' && typeof answered.Price === 'number'))
  );
}

/** The amounts are empty while they are unknown. */
type Order = { side: OrderSide; quantity: string; total: string; symbol: string };

/** A fee is taken from what the order brings in: the asset on a buy, the money on a sell. */
export function feeTexts({ side, quantity, total, symbol }: Order, fee?: number | string | null) {
  const amount = decimalOrZero(fee);
  const income = side === OrderSide.Buy ? quantity : total;
  if (amount.isZero() || !income) return { fee: UNKNOWN_AMOUNT, received: UNKNOWN_AMOUNT };
  return {
    fee: orderAmount(amount, symbol),
    received: orderAmount(MathService.subtract(income, amount), symbol),
  };
}
