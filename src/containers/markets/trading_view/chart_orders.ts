import { OpenOrder, transformResponse } from 'engine_model';
import type { EngineOrder, OrderTypeStr } from '@/services/trading/engine_order';
import type { OrderMove } from './chart_page';

/**
 * Types of orders that the chart shows. Each of these orders has a single price, which the user can change by dragging
 * the order's line.
 */
const DRAWN: OrderTypeStr[] = ['Limit', 'StopMarket'];

const isDrawn = ({ OrderType }: EngineOrder) => DRAWN.includes(OrderType);

/** Returns the open orders that an instrument's chart can show, in the format of the chart page. */
export const getChartOrders = (openOrders: readonly EngineOrder[], instrumentId: number): OpenOrder[] =>
  openOrders
    .filter((order) => order.Instrument === instrumentId && isDrawn(order))
    .map((order) => transformResponse(OpenOrder, order));

/**
 * Returns the order that the user dragged on the chart, with its new price. Undefined if the order is no longer open or
 * the new price is invalid.
 */
export function getMovedOrder(openOrders: readonly EngineOrder[], move: OrderMove): OpenOrder | undefined {
  const order = openOrders.find(({ OrderId }) => OrderId === move.orderId);
  if (!order || !isDrawn(order)) return undefined;
  const price = order.OrderType === 'Limit' ? move.limitPrice : move.stopPrice;
  if (typeof price !== 'number' || !(price > 0)) return undefined;
  return Object.assign(transformResponse(OpenOrder, order), { price });
}
