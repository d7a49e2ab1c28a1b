import type { InstrumentConfig } from '@/config/web_config';
import { decimalOrZero } from '@/utils/decimal';
import { MathManager } from '@/utils/math_manager';
import { formatNumber } from '../../text/number_text_format';
import { timeText } from '../base_row/time_text';
import { OrderState } from './order_state';

/** What rows read of an order, under the engine's names. */
export type EngineOrder = {
  OrderId: number;
  /** Records carry the instrument's id under either name. */
  Instrument?: number;
  InstrumentId?: number;
  OrderState?: string;
  OrderType: string;
  Side?: string;
  /** In milliseconds, as all times. */
  ReceiveTime: number;
  TradeTimeMS?: number;
  Quantity?: number;
  OrigQuantity?: number;
  Price?: number;
  AvgPrice?: number;
  LastTradePrice?: number;
};

const NEVER_TRADED: (string | undefined)[] = [OrderState.Rejected, OrderState.Canceled, OrderState.Expired];

/** When an order came to its end; while it is open, when it came in. */
export function orderTime(
  order: Pick<EngineOrder, 'OrderState' | 'ReceiveTime' | 'TradeTimeMS'>,
  isOpen = false,
) {
  const hasTraded = !isOpen && !NEVER_TRADED.includes(order.OrderState);
  return timeText((hasTraded && order.TradeTimeMS) || order.ReceiveTime);
}

type Amounts = Pick<
  InstrumentConfig,
  'product1Symbol' | 'product2Symbol' | 'quantityIncrement' | 'priceIncrement'
>;

/** A fully executed order has nothing left to fill, and shows what was ordered. */
export function orderQuantity(order: Pick<EngineOrder, 'Quantity' | 'OrigQuantity'>, instrument?: Amounts) {
  const quantity = order.Quantity || order.OrigQuantity;
  if (!instrument) return decimalOrZero(quantity).toFormat();
  const decimalScale = MathManager.formattingIncrement(instrument.quantityIncrement);
  return `${formatNumber(quantity, { decimalScale, fixedDecimalScale: false })} ${instrument.product1Symbol}`;
}

/** An instrument that is no longer configured has no decimals to show a price by: it stays whole. */
export function orderPrice(price?: number, instrument?: Amounts) {
  if (!instrument) return `$${decimalOrZero(price).toFormat()}`;
  const decimalScale = MathManager.formattingIncrement(instrument.priceIncrement);
  return `$${formatNumber(price, { decimalScale })} ${instrument.product2Symbol}`;
}
