/** @jest-environment node */
import { createControl } from '../control/control';
import type { GatewayHandler, Session } from '../types';
import { createWorld } from '../world';
import { orders } from './orders';
import { Payload } from './payload';

const world = createWorld('', { frozen: true });
const control = createControl(world);
const ethan = world.users.find(({ userName }) => userName === 'ethan');
const [AccountId = 0] = ethan?.accountIds ?? [];
const BTC_CAD = 1;

/** Passes a request on like the gateway, and returns its reply as JSON would carry it. */
const request = (method: string, payload: object) => {
  const handler = orders[method] as GatewayHandler;
  const reply = handler(new Payload({ AccountId, InstrumentId: BTC_CAD, ...payload }), {} as Session, world);
  return JSON.parse(JSON.stringify(reply));
};
const openOrders = (): Record<string, unknown>[] => request('GetOpenOrders', {});

test.each<[string, object, number]>([
  ['a buy pays in the asset', { Side: 0, OrderType: 2, Quantity: 2, Price: 100 }, 0.004],
  ['a sale in money', { Side: 1, OrderType: 2, Quantity: 2, Price: 100 }, 0.4],
  ['a maker pays half', { Side: 1, OrderType: 2, MakerTaker: 1, Quantity: 2, Price: 100 }, 0.2],
  ['the forms have types of their own', { Side: 0, OrderType: 12, Quantity: '2', Price: '100' }, 0.004],
  ['the amount will do', { Side: 0, OrderType: 5, Amount: 2, Price: 0 }, 0.004],
  ['without a price the market has one', { Side: 1, OrderType: 10, Quantity: 2, Price: null }, 513.8],
])('calculates a fee: %s', (_, payload, expected) => {
  expect(request('GetOrderFee', { MakerTaker: 'Taker', ...payload }).OrderFee).toBeCloseTo(expected, 6);
});

test('keeps an order waiting, triggers it when the price moves, and replaces it completely or not at all', () => {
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
  expect(stop).toMatchObject({ Price: 0, StopPrice: 113036, Quantity: 0.1 });
  control.publish('BTC/CAD', 113000);
  expect(openOrders().find(({ OrderType }) => OrderType === 'StopMarket')).toBeUndefined();

  const [old] = openOrders();
  const order = { Side: 0, OrderType: 2, OrderIdToReplace: old?.OrderId, LimitPrice: '90000' };
  expect(request('CancelReplaceOrder', { ...order, Quantity: '50' })).toMatchObject({ status: 'Rejected' });
  expect(openOrders()).toContainEqual(old);
  // 58,500 dollars, which are available only together with those held for the old order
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
])('%s', (errormsg, payload) => {
  expect(request('SendOrder', payload)).toMatchObject({ status: 'Rejected', errormsg });
});
