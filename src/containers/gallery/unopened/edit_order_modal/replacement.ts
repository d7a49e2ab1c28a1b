import type { ListedOrder } from '@/components/list_items/order_item/order_texts';
import type { InstrumentConfig } from '@/config/web_config';
import { getHeldAmounts, type SizedOrder } from '@/services/trading/engine_order';
import { type BigNumber, decimalOrZero } from '@/utils/decimal';

/** An open order, as received from the engine. */
export type WorkingOrder = ListedOrder & Pick<SizedOrder, 'Quantity' | 'Side'> & { Fee?: number };

/** Typed price and quantity of the order that replaces an open order. */
export type Replacement = { price: string; quantity: string };

export const getWorth = ({ price, quantity }: Replacement): BigNumber =>
  decimalOrZero(price).times(decimalOrZero(quantity));

/**
 * Returns whether the new order reaches the minimum quantity and doesn't exceed the balance. The funds that the
 * replaced order holds count as part of the balance.
 */
export function canReplace(
  order: WorkingOrder,
  typed: Replacement,
  { minimumQuantity }: Pick<InstrumentConfig, 'minimumQuantity'>,
  available: BigNumber.Value,
): boolean {
  const quantity = decimalOrZero(typed.quantity);
  const worth = getWorth(typed);
  if (!worth.gt(0) || quantity.lt(minimumQuantity)) return false;
  const held = getHeldAmounts(order);
  return order.Side === 'Buy'
    ? worth.lte(held.quote.plus(available))
    : quantity.lte(held.base.plus(available));
}

/**
 * Returns the amount that the user receives after deduction of the fee. The fee is charged in the product that the user
 * receives.
 */
export const getReceived = (order: WorkingOrder, typed: Replacement, fee: string): BigNumber =>
  (order.Side === 'Buy' ? decimalOrZero(typed.quantity) : getWorth(typed)).minus(fee);
