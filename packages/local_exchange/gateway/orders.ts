import { BigNumber } from '@/utils/decimal';
import { FEES } from '../engine/matching';
import type { Order, OrderRequest, OrderType, TimeInForce } from '../engine/order';
import type { GatewayArea, World } from '../types';
import { DONE } from './market_data';
import type { Payload } from './payload';
import { orderRecord } from './records';

/** By their numbers in the engine. */
const ORDER_TYPES: (OrderType | undefined)[] = [
  undefined,
  'Market',
  'Limit',
  'StopMarket',
  'StopLimit',
  'TrailingStopMarket',
  'TrailingStopLimit',
];
const TIMES_IN_FORCE: Record<number, TimeInForce> = { 3: 'IOC', 4: 'FOK' };

export const orders: GatewayArea = {
  SendOrder: (payload, _, world) => {
    const request = readOrder(payload);
    return request ? outcome(world.engine.send(request)) : rejected('Invalid order type');
  },

  /** The old order stays as it is when the new one is refused. */
  CancelReplaceOrder: (payload, _, world) => {
    const old = openOrder(payload, 'OrderIdToReplace', world);
    const request = readOrder(payload);
    if (!old) return rejected('Order not found');
    return request ? outcome(world.engine.replace(old, request)) : rejected('Invalid order type');
  },

  CancelOrder: (payload, _, world) => {
    const order = openOrder(payload, 'OrderId', world);
    if (!order) return { result: false, errormsg: 'Order not found', errorcode: 104 };
    world.engine.cancel(order);
    return DONE;
  },

  GetOpenOrders: (payload, _, world) =>
    world.engine.openOrders(payload.number('AccountId')).map((order) => orderRecord(order, world)),

  /** The newest first, in pages. */
  GetOrderHistory: (payload, _, world) => {
    const start = payload.number('StartIndex') || 0;
    return world.feed
      .orderHistory(payload.number('AccountId'))
      .slice(start, start + (payload.number('Limit') || 100))
      .map((order) => orderRecord(order, world));
  },

  /** A share of what the order brings in: the first product on a buy, the second on a sell. */
  GetOrderFee: (payload, _, world) => {
    const market = world.markets.find((one) => one.instrumentId === payload.number('InstrumentId'));
    const quantity = payload.decimal(payload.has('Quantity') ? 'Quantity' : 'Amount');
    const isBuy = sideOf(payload) === 'Buy';
    const income = isBuy ? quantity : quantity.times(payload.decimal('Price'));
    const fee = income.times(payload.text('MakerTaker') === 'Maker' ? FEES.Maker : FEES.Taker);
    return {
      OrderFee: fee.isFinite() ? fee.dp(8, BigNumber.ROUND_DOWN).toNumber() : 0,
      ProductId: isBuy ? market?.product1Id : market?.product2Id,
    };
  },
};

/** How a refused order is answered, whatever refused it. */
export const rejected = (errormsg: string) => ({ status: 'Rejected', errormsg, errorcode: 101, OrderId: 0 });

function outcome({ rejectReason, orderId }: Order) {
  if (rejectReason) return rejected(rejectReason.replaceAll('_', ' '));
  return { status: 'Accepted', errormsg: '', errorcode: 0, OrderId: orderId };
}

function openOrder(payload: Payload, key: string, world: World): Order | undefined {
  const order = world.engine.openOrder(payload.number(key));
  return order?.accountId === payload.number('AccountId') ? order : undefined;
}

const sideOf = (payload: Payload) => (/^(0|buy)$/i.test(payload.text('Side')) ? 'Buy' : 'Sell');

function readOrder(payload: Payload): OrderRequest | undefined {
  const type = ORDER_TYPES[payload.number('OrderType')];
  if (!type) return undefined;
  const price = (key: string, ...types: OrderType[]) =>
    types.includes(type) ? payload.decimal(key) : undefined;
  return {
    accountId: payload.number('AccountId'),
    instrumentId: payload.number('InstrumentId'),
    side: sideOf(payload),
    type,
    timeInForce: TIMES_IN_FORCE[payload.number('TimeInForce')] ?? 'GTC',
    quantity: payload.decimal('Quantity'),
    limitPrice: price('LimitPrice', 'Limit', 'StopLimit'),
    stopPrice: price('StopPrice', 'StopMarket', 'StopLimit'),
    trailingAmount: price('TrailingAmount', 'TrailingStopMarket', 'TrailingStopLimit'),
    limitOffset: price('LimitOffset', 'TrailingStopLimit'),
  };
}
