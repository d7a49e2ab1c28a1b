/*
 * Handles requests that place, replace, cancel and list orders, or estimate their fees. A new
 * order is parsed into an `OrderRequest`, checked against the account's investment limit and then
 * passed to the engine, whose resulting order becomes the reply. Sending and replacing share this
 * path and differ only in the engine call at its end. No state is kept here: orders live in the
 * engine and the feed, and are converted to records when a client asks for them.
 */
import { BigNumber } from '@/utils/decimal';
import { FEES } from '../engine/matching';
import type { Order, OrderRequest, OrderType, Peg, Side, TimeInForce } from '../engine/order';
import { getRemainingInvestment } from '../investment_limit';
import type { GatewayArea, World } from '../types';
import { DONE } from './market_data';
import type { Payload } from './payload';
import { toOrderRecord } from './records';

/** Order types by their numbers in the engine. */
const ORDER_TYPES: (OrderType | undefined)[] = [
  undefined,
  'Market',
  'Limit',
  'StopMarket',
  'StopLimit',
  'TrailingStopMarket',
  'TrailingStopLimit',
];
/**
 * Numbers that are not listed here, including a missing value, lead to "GTC" in `parseOrder`.
 */
const TIMES_IN_FORCE: Record<number, TimeInForce> = { 3: 'IOC', 4: 'FOK' };
const PEGS: Record<number, Peg> = { 1: 'Last', 2: 'Bid', 3: 'Ask' };

export const orders: GatewayArea = {
  SendOrder: (payload, _, world) => submitOrder(payload, world, (request) => world.engine.send(request)),

  /** Replaces an open order. If the new order is rejected, the old one stays open. */
  CancelReplaceOrder: (payload, _, world) => {
    const old = findOpenOrder(payload, 'OrderIdToReplace', world);
    if (!old) return createRejection('Order not found');
    // The engine receives the old order and the new request in one call, so that money on hold for
    // the old order can count towards the new one.
    return submitOrder(payload, world, (request) => world.engine.replace(old, request));
  },

  CancelOrder: (payload, _, world) => {
    const order = findOpenOrder(payload, 'OrderId', world);
    if (!order) return { result: false, errormsg: 'Order not found', errorcode: 104 };
    world.engine.cancel(order);
    return DONE;
  },

  GetOpenOrders: (payload, _, world) =>
    world.engine
      .openOrders(payload.accountId)
      .reverse()
      .map((order) => toOrderRecord(order, world)),

  /** Returns the requested range of an account's past and open orders, newest first. */
  GetOrderHistory: (payload, _, world) => {
    // A missing start counts as 0, and a missing or zero limit as 100. A start of 20 and a limit
    // of 10 return the items 20 to 29, counted from 0.
    const start = payload.number('StartIndex') || 0;
    return world.feed
      .getOrderHistory(payload.accountId)
      .slice(start, start + (payload.number('Limit') || 100))
      .map((order) => toOrderRecord(order, world));
  },

  /**
   * Returns the fee that an order would cost, in units of the product that the user would receive. If the request
   * contains no price, uses the last trade's price.
   */
  GetOrderFee: (payload, _, world) => {
    const market = world.markets.find((one) => one.instrumentId === payload.number('InstrumentId'));
    // An empty or missing "Quantity" makes the method read "Amount" instead.
    const quantity = payload.decimal(payload.has('Quantity') ? 'Quantity' : 'Amount');
    const isBuy = parseSide(payload) === 'Buy';
    const price = payload.decimal('Price');
    const last = world.engine.book(payload.number('InstrumentId'))?.lastPrice ?? 0;
    // A buyer receives the asset, so the price plays no part. A seller receives money: 2 units at
    // a price of 100 give 200, and the fee is a share of that.
    const income = isBuy ? quantity : quantity.times(price.gt(0) ? price : last);
    const fee = income.times(/^(1|maker)$/i.test(payload.text('MakerTaker')) ? FEES.Maker : FEES.Taker);
    // Invalid numbers in the request end up as NaN, which JSON can't represent, so the fee becomes
    // 0. Other fees are cut to 8 decimals, never rounded up.
    return {
      OrderFee: fee.isFinite() ? fee.dp(8, BigNumber.ROUND_DOWN).toNumber() : 0,
      ProductId: isBuy ? market?.product1Id : market?.product2Id,
    };
  },
};

/** Creates the reply to a rejected order. */
export const createRejection = (errormsg: string) => ({
  status: 'Rejected',
  errormsg,
  errorcode: 101,
  OrderId: 0,
});

/**
 * Turns a reason such as "Not_Enough_Funds" into the message "Not Enough Funds". The reply to a
 * rejected order has the order number 0, even if the engine's order has a number.
 */
function createReply({ rejectReason, orderId }: Order) {
  if (rejectReason) return createRejection(rejectReason.replaceAll('_', ' '));
  return { status: 'Accepted', errormsg: '', errorcode: 0, OrderId: orderId };
}

function findOpenOrder(payload: Payload, key: string, world: World): Order | undefined {
  const order = world.engine.openOrder(payload.number(key));
  // An order of another account is treated like one that doesn't exist, so the reply doesn't
  // reveal it.
  return order?.accountId === payload.accountId ? order : undefined;
}

/** Passes an order to the engine, or rejects it if it exceeds the account's investment limit. */
function submitOrder(payload: Payload, world: World, send: (request: OrderRequest) => Order) {
  const request = parseOrder(payload);
  if (!request) return createRejection('Invalid order type or side');
  const { side, accountId, instrumentId, quantity } = request;
  const market = world.markets.find((one) => one.instrumentId === instrumentId);
  // Only purchases count towards the limit. If `left` is undefined, no limit applies.
  const left = side === 'Buy' && market ? getRemainingInvestment(world, accountId, market) : undefined;
  // An order for exactly the remaining quantity is still accepted.
  const isBeyond = left && quantity.gt(left.quantity);
  // `reject` returns an order with a reject reason, just as `send` can, so one function creates
  // the reply in both cases.
  return createReply(isBeyond ? world.engine.reject(request, 'Investment_Limit_Exceeded') : send(request));
}

const SIDES: Record<string, Side> = { 0: 'Buy', 1: 'Sell', buy: 'Buy', sell: 'Sell' };
const parseSide = (payload: Payload) => SIDES[payload.text('Side').toLowerCase()];

function parseOrder(payload: Payload): OrderRequest | undefined {
  // The position in the list is the number, so the order of its entries matters. Numbers outside
  // it, such as 12, and 0 give undefined, and the request is rejected.
  const type = ORDER_TYPES[payload.number('OrderType')];
  const side = parseSide(payload);
  if (!type || !side) return undefined;
  // Reads a price only if the order type uses it. A "LimitPrice" sent with a market order is
  // dropped here and doesn't reach the engine.
  const price = (key: string, ...types: OrderType[]) =>
    types.includes(type) ? payload.decimal(key) : undefined;
  // The comparison with text accepts both the boolean true and the string "true".
  const isReserve = payload.text('UseDisplayQuantity') === 'true' && payload.has('DisplayQuantity');
  return {
    accountId: payload.accountId,
    instrumentId: payload.number('InstrumentId'),
    side,
    type,
    timeInForce: TIMES_IN_FORCE[payload.number('TimeInForce')] ?? 'GTC',
    quantity: payload.decimal('Quantity'),
    limitPrice: price('LimitPrice', 'Limit', 'StopLimit'),
    stopPrice: price('StopPrice', 'StopMarket', 'StopLimit'),
    trailingAmount: price('TrailingAmount', 'TrailingStopMarket', 'TrailingStopLimit'),
    limitOffset: price('LimitOffset', 'TrailingStopLimit'),
    peg: type.startsWith('Trailing') ? PEGS[payload.number('PegPriceType')] : undefined,
    displayQuantity: isReserve ? payload.decimal('DisplayQuantity') : undefined,
  };
}
