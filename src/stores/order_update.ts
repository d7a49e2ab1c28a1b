import type { EngineOrder, EngineTrade } from '@/services/trading/engine_order';
import type { TextKey } from '@/translations';

/** Events about one order that arrived almost at the same time. */
export type OrderUpdate = {
  /** The open order that was changed, filled or replaced. Undefined if the order is new. */
  before?: EngineOrder;
  order?: EngineOrder;
  trade?: EngineTrade;
};

export const ORDER_PLACED = 'advanced_trading:orders.placed';
export const ORDER_NOT_FILLED = 'advanced_trading:orders.not_filled';

/** Returns the text of an order's banner, or undefined for changes that the user made or already knows about. */
export function orderUpdateText({ before, order, trade }: OrderUpdate): TextKey | undefined {
  const isAnnounced = before && before.OrderId === (order ?? trade)?.OrderId;
  if (order?.OrderState === 'Canceled') {
    if (order.ChangeReason === 'UserModified' || order.QuantityExecuted === undefined) return undefined;
    return order.QuantityExecuted ? 'advanced_trading:orders.rest_cancelled' : ORDER_NOT_FILLED;
  }
  if (order && order.OrderState !== 'Working' && order.OrderState !== 'FullyExecuted') return undefined;
  const isFilled = order ? order.OrderState === 'FullyExecuted' : trade?.RemainingQuantity === 0;
  if (isAnnounced)
    return isFilled ? 'advanced_trading:orders.filled' : trade && 'advanced_trading:orders.partly_filled';
  if (!before) return ORDER_PLACED;
  if (isFilled) return 'advanced_trading:orders.edited_filled';
  return trade ? 'advanced_trading:orders.edited_partly_filled' : 'advanced_trading:orders.edited';
}
