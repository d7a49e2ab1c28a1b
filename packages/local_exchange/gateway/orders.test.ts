/** @jest-environment node */
import { createControl } from '../control/control';
import type { GatewayHandler, Session } from '../types';
import { createWorld } from '../world';
import { orders } from './orders';
import { Payload } from './payload';

/**
 * All tests in the file share this world, and orders sent by one test stay in it for the next. The
 * fee table must run first, because its last row depends on the last price before another price is
 * published.
 */
const world = createWorld('', { frozen: true });
const control = createControl(world);
const ethan = world.users.find(({ userName }) => userName === 'ethan');
const [AccountId = 0] = ethan?.accountIds ?? [];
const BTC_CAD = 1;

/** Calls a gateway method, and returns the reply as a client would parse it from JSON. */
const request = (method: string, payload: object) => {
  // The cast hides that a misspelt method name gives undefined, which then fails as soon as it is
  // called.
  const handler = orders[method] as GatewayHandler;
  // The payload comes last, so a test can replace the default account or market, as the row with
  // `InstrumentId: 3` does. An empty session is enough because the order methods don't read it.
  // The gateway's own account check is bypassed here.
  const reply = handler(new Payload({ AccountId, InstrumentId: BTC_CAD, ...payload }), {} as Session, world);
  return JSON.parse(JSON.stringify(reply));
};
const openOrders = (): Record<string, unknown>[] => request('GetOpenOrders', {});

test.each<[string, object, number]>([
  ['a share of the bought asset', { Side: 0, OrderType: 2, Quantity: 2, Price: 100 }, 0.004],
  ['a share of the money from a sale', { Side: 1, OrderType: 2, Quantity: 2, Price: 100 }, 0.4],
  [
    'half of the usual fee for an order that was already in the book',
    { Side: 1, OrderType: 2, MakerTaker: 1, Quantity: 2, Price: 100 },
    0.2,
  ],
  [
    "an order type that the engine doesn't know",
    { Side: 0, OrderType: 12, Quantity: '2', Price: '100' },
    0.004,
  ],
  ['an amount instead of a quantity', { Side: 0, OrderType: 5, Amount: 2, Price: 0 }, 0.004],
  [
    'the last price if the request contains none',
    { Side: 1, OrderType: 10, Quantity: 2, Price: null },
    513.8,
  ],
])('calculates the fee of an order: %s', (_, payload, expected) => {
  expect(request('GetOrderFee', { MakerTaker: 'Taker', ...payload }).OrderFee).toBeCloseTo(expected, 6);
});

test('updates the list of open orders when a stop order is triggered or an order is replaced', () => {
  expect(openOrders().map(({ OrderType }) => OrderType)).toEqual([
    'Limit',
    'StopMarket',
    'StopLimit',
    'TrailingStopMarket',
    'TrailingStopLimit',
    'Limit',
    'Limit',
  ]);
  const stop = openOrders().find(({ OrderType }) => OrderType === 'StopMarket');
  // A stop market order has no limit price, which the record shows as 0.
  expect(stop).toMatchObject({ Price: 0, StopPrice: 113036, Quantity: 0.1 });
  control.publish('BTC/CAD', 113000);
  expect(openOrders().find(({ OrderType }) => OrderType === 'StopMarket')).toBeUndefined();

  // The list is oldest first, so this is the oldest open order, and `at(-1)` below finds the
  // newest.
  const [old] = openOrders();
  const order = { Side: 0, OrderType: 2, OrderIdToReplace: old?.OrderId, LimitPrice: '90000' };
  // 50 × 90,000 is 4.5 million dollars, so this replacement fails, and the old record must remain
  // unchanged.
  expect(request('CancelReplaceOrder', { ...order, Quantity: '50' })).toMatchObject({ status: 'Rejected' });
  expect(openOrders()).toContainEqual(old);
  // The new order costs 58,500 dollars. The account can afford this only because the replacement releases the money on
  // hold for the old order.
  const reply = request('CancelReplaceOrder', { ...order, Quantity: '0.65' });
  expect(reply).toMatchObject({ status: 'Accepted' });
  const replaced = openOrders().at(-1);
  expect(replaced).toMatchObject({ OrderId: reply.OrderId, OrigOrderId: old?.OrderId, Quantity: 0.65 });
});

test.each([
  ['Not Enough Funds', { Side: 1, OrderType: 2, Quantity: '9', LimitPrice: '200000' }],
  [
    'Invalid Display Qty',
    {
      Side: 1,
      OrderType: 2,
      Quantity: '0.1',
      LimitPrice: '200000',
      UseDisplayQuantity: true,
      DisplayQuantity: '0.2',
    },
  ],
  ['Invalid order type or side', { OrderType: 1, Quantity: '0.1' }],
  ['Investment Limit Exceeded', { InstrumentId: 3, Side: 0, OrderType: 1, Quantity: '20' }],
])('rejects an invalid order with the message "%s"', (errormsg, payload) => {
  // The messages contain spaces although the engine's reasons contain underscores. The row without
  // a side is rejected before it reaches the engine.
  expect(request('SendOrder', payload)).toMatchObject({ status: 'Rejected', errormsg });
});
