/*
 * Checks which of two times the last row of the order summary shows, for orders and for single
 * trades.
 */
import { timeText } from '@/components/list_items/base_row/time_text';
import { parseOrder, parseTrade } from '@/services/trading/engine_order';
import { getOrderSummary } from './order_summary';

const PLACED = Date.UTC(2027, 0, 4, 9);
const TRADED = Date.UTC(2027, 0, 5, 9);

test.each([
  ['a limit order was placed', parseOrder, 'Limit', PLACED],
  ['a stop order was placed', parseOrder, 'StopMarket', PLACED],
  ['a market order was filled', parseOrder, 'Market', TRADED],
  ['a trade of a limit order took place', parseTrade, 'Limit', TRADED],
])('shows the time at which %s', (_, parse, OrderType, time) => {
  // Both times are in the record, a day apart, so picking the wrong one changes the text and fails
  // the test.
  const record = { OrderId: 7, Side: 'Buy', Quantity: 1, Price: 1, ReceiveTime: PLACED, TradeTimeMS: TRADED };
  expect(getOrderSummary(parse({ ...record, OrderType })).at(-1)?.value).toBe(timeText(time));
});
