import { fromWire, OpenOrder } from 'engine_model';
import type { EngineOrder, OrderTypeStr } from '@/services/trading/engine_order';
import type { OrderMove } from './chart_page';

/** Only these stand at one price, to which the chart can draw and drag them. */
const DRAWN: OrderTypeStr[] = ['Limit', 'StopMarket'];

const isDrawn = ({ OrderType }: EngineOrder) => DRAWN.includes(OrderType);

/** An instrument's open orders as the chart page reads them. */
export const chartOrders = (openOrders: readonly EngineOrder[], instrumentId: number): OpenOrder[] =>
  openOrders
    .filter((order) => order.Instrument === instrumentId && isDrawn(order))
    .map((order) => fromWire(OpenOrder, order));

/** The order with the price that it was dragged to; nothing when it is no longer open or has no such price. */
export function movedOrder(openOrders: readonly EngineOrder[], move: OrderMove): OpenOrder | undefined {
  const order = openOrders.find(({ OrderId }) => OrderId === move.orderId);
  if (!order || !isDrawn(order)) return undefined;
  const price = order.OrderType === 'Limit' ? move.limitPrice : move.stopPrice;
  if (typeof price !== 'number' || !(price > 0)) return undefined;
  return Object.assign(fromWire(OpenOrder, order), { price });
}
