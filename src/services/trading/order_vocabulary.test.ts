/*
 * Checks both paths of `sentOrderType`: engine types are sent under their own number, and types
 * with a `SENT_AS` entry become limit orders plus one extra field.
 */
import { OrderType, sentOrderType } from './order_vocabulary';

test.each([
  [OrderType.Market, { OrderType: 1 }],
  [OrderType.Stop, { OrderType: 3 }],
  [OrderType.FillOrKill, { OrderType: 2, TimeInForce: 4 }],
  [OrderType.IOC, { OrderType: 2, TimeInForce: 3 }],
  [OrderType.ReserveOrder, { OrderType: 2, UseDisplayQuantity: true }],
])('converts the order type %p to the request fields %p', (type, sent) => {
  expect(sentOrderType(type)).toEqual(sent);
});
