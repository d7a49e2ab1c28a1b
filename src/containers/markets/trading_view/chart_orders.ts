import { fromWire, OpenOrder } from 'engine_model';
import type { EngineOrder, OrderTypeStr } from '@/services/trading/engine_order';
import type { OrderMove } from './chart_page';

/** Orders with a single price, which the chart can show as a line that the user can drag. */
const DRAWN: OrderTypeStr[] = ['Limit', 'StopMarket'];

const isDrawn = ({ OrderType }: EngineOrder) => DRAWN.includes(OrderType);

/** Returns an instrument's open orders in the format of the chart page. */
export const getChartOrders = (openOrders: readonly EngineOrder[], instrumentId: number): OpenOrder[] =>
  openOrders
    .filter((order) => order.Instrument === instrumentId && isDrawn(order))
    .map((order) => fromWire(OpenOrder, order));

/**
 * Returns the order with the price to which the user dragged it. Undefined if it is no longer open or the price is
 * invalid.
 */
export function getMovedOrder(openOrders: readonly EngineOrder[], move: OrderMove): OpenOrder | undefined {
  const order = openOrders.find(({ OrderId }) => OrderId === move.orderId);
  if (!order || !isDrawn(order)) return undefined;
  const price = order.OrderType === 'Limit' ? move.limitPrice : move.stopPrice;
  if (typeof price !== 'number' || !(price > 0)) return undefined;
  return Object.assign(fromWire(OpenOrder, order), { price });
}
