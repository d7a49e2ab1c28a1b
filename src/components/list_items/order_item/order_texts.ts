import type { InstrumentConfig } from '@/config/web_config';
import { getDecimalsFromIncrement, priceText } from '@/services/trading/decimals';
import type { EngineOrder, OrderStateName } from '@/services/trading/engine_order';
import { amountText } from '@/utils/amount_text';
import { orDash } from '@/utils/or_dash';
import { timeText } from '../base_row/time_text';

/** Fields of an order that list rows use. */
export type ListedOrder = Pick<EngineOrder, 'OrderId' | 'OrderType' | 'ReceiveTime'> & Partial<EngineOrder>;

const NEVER_TRADED: (OrderStateName | undefined)[] = ['Rejected', 'Canceled', 'Expired'];

type Times = Partial<Pick<EngineOrder, 'OrderState' | 'ReceiveTime' | 'TradeTimeMS'>>;

/**
 * Returns the time of an order's last trade. For open, rejected, cancelled and expired orders, returns the time at
 * which the engine received the order.
 */
export function orderTime(order: Times, isOpen = false) {
  const hasTraded = !isOpen && !NEVER_TRADED.includes(order.OrderState);
  return timeText((hasTraded && order.TradeTimeMS) || order.ReceiveTime);
}

type Amounts = Pick<
  InstrumentConfig,
  'product1Symbol' | 'product2Symbol' | 'quantityIncrement' | 'priceIncrement'
>;

/**
 * Returns the quantity to show in an order's row: the open part or, if the order is fully executed, the original
 * quantity.
 */
export function orderQuantity(order: Pick<ListedOrder, 'Quantity' | 'OrigQuantity'>, instrument?: Amounts) {
  const quantity = order.Quantity || order.OrigQuantity;
  if (!instrument) return amountText(quantity);
  const { product1Symbol: symbol, quantityIncrement } = instrument;
  return amountText(quantity, { symbol, decimalPlaces: getDecimalsFromIncrement(quantityIncrement) });
}

export const orderPrice = (price?: number, instrument?: Amounts) =>
  orDash(
    price || '',
    () => `$${priceText(price, instrument)}${instrument ? ` ${instrument.product2Symbol}` : ''}`,
  );
