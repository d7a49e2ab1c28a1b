/*
 * Tests the exchange with the chart page in both directions: the address and the orders that the
 * app passes to it, and the messages that come back. A message must have the right origin, be
 * valid JSON and carry valid values before it becomes an action. A dragged order is then looked up
 * among the open orders to get its new price.
 */
import type { EngineOrder } from '@/services/trading/engine_order';

const ORIGIN = 'https://charts.qova.example';
// The app reads `CHART_PAGE_ORIGIN` only once, when the module `chart_page` loads. Set it before loading the module.
process.env.CHART_PAGE_ORIGIN = `${ORIGIN}/`;
/**
 * Uses `require`, because static imports would run before the assignment above. The variable ends
 * in a slash but `ORIGIN` doesn't, so the tests also cover the removal of that slash.
 */
const { getChartAddress, parseChartMessage } = require('./chart_page') as typeof import('./chart_page');
const { getChartOrders, getMovedOrder } = require('./chart_orders') as typeof import('./chart_orders');

/**
 * `JSON.stringify` omits an undefined `value`, so `parse(type)` produces a message without that
 * key.
 */
const parse = (type: string, value?: unknown) => parseChartMessage(JSON.stringify({ type, value }), ORIGIN);

test('puts market and interval into the address of the chart page, and escapes both', () => {
  const address = `${ORIGIN}/?mobileAppMode=1&symbol=`;
  const pair = { product1Symbol: 'BTC', product2Symbol: 'CAD' };
  expect(getChartAddress(pair, '60')).toBe(`${address}BTCCAD&toolbars=0&interval=60`);
  expect(getChartAddress(pair, '')).toBe(`${address}BTCCAD&toolbars=0`);
  // Unescaped, the & would start a new parameter and the # would cut off the rest of the address.
  expect(getChartAddress({ ...pair, product1Symbol: 'A&B#' }, '1&symbol=X')).toBe(
    `${address}A%26B%23CAD&toolbars=0&interval=1%26symbol%3DX`,
  );
});

// Scheme, host and port must all match. A check of only the beginning would accept the fourth and
// fifth origins.
test.each([
  '',
  'null',
  'http://charts.qova.example',
  'https://charts.qova.example.evil.example',
  'https://charts.qova.example:8443',
  'https://evil.example',
])('ignores chart messages that come from the origin "%s"', (origin) => {
  const message = JSON.stringify({ type: 'CANCEL_ORDER', value: { orderId: 7 } });
  // The same message passes with the right origin, so the origin alone causes the rejection below.
  expect(parseChartMessage(message, ORIGIN)).toEqual({ type: 'CANCEL_ORDER', orderId: 7 });
  expect(parseChartMessage(message, origin)).toBeUndefined();
});

test.each([undefined, null, 7, {}, '', 'CHART_LOADED', '{', '{"type":', '{}', '{"type":"CHANGE_INTERVAL"}'])(
  'ignores the invalid message %p from the chart page',
  (data) => expect(parseChartMessage(data, ORIGIN)).toBeUndefined(),
);

// A price of 0 or '' counts as no price and is dropped, but a negative price or the text '128000'
// invalidates the whole order.
test.each([
  [
    { side: 0, type: 2, price: 128_000.5 },
    { side: 0, type: 2, price: 128_000.5 },
  ],
  [
    { side: 1, type: 1 },
    { side: 1, type: 1 },
  ],
  [
    { side: 1, type: 3, price: 0 },
    { side: 1, type: 3 },
  ],
  [
    { side: 1, type: 3, price: '' },
    { side: 1, type: 3 },
  ],
  [{ side: 2, type: 2 }, undefined],
  [{ side: '0', type: 2 }, undefined],
  [{ type: 2 }, undefined],
  [{ side: 0, type: '2' }, undefined],
  [{ side: 0, type: 99 }, undefined],
  [{ side: 0, type: 2, price: '128000' }, undefined],
  [{ side: 0, type: 2, price: -1 }, undefined],
  [{ side: 0, type: 2, price: {} }, undefined],
  [null, undefined],
  ['text', undefined],
])('accepts a new order from the chart page only if its values are valid: %j', (prefillParams, prefill) => {
  expect(parse('PLACE_ORDER', { prefillParams })).toEqual(prefill && { type: 'PLACE_ORDER', prefill });
});

test.each(['PLACE_ORDER', 'CANCEL_ORDER', 'CANCEL_REPLACE_ORDER'])(
  'ignores a message of type %s from the chart page if its values are missing or invalid',
  (type) => {
    // The last value has the right shape, but its ids are strings, and these aren't converted to
    // numbers.
    for (const value of [undefined, null, 7, 'text', {}, { orderId: '7', replaceParams: { orderId: '7' } }])
      expect(parse(type, value)).toBeUndefined();
  },
);

const order = (OrderId: number, more: Partial<EngineOrder>) =>
  ({ OrderId, Instrument: 1, OrderType: 'Limit', Side: 'Buy', Price: 100, ...more }) as EngineOrder;
/**
 * Order 3 has a type that the chart doesn't draw, and order 4 belongs to another market.
 */
const OPEN = [
  order(1, {}),
  order(2, { OrderType: 'StopMarket', Side: 'Sell', Price: 0, StopPrice: 90 }),
  order(3, { OrderType: 'StopLimit' }),
  order(4, { Instrument: 2 }),
];

test("sends only the open limit and stop orders of the chart's own market to the chart page", () => {
  // The engine's words become numbers: 'Limit' is 2, 'StopMarket' is 3, 'Buy' is 0 and 'Sell' is
  // 1.
  expect(getChartOrders(OPEN, 1)).toMatchObject([
    { orderId: 1, orderType: 2, side: 0, price: 100 },
    { orderId: 2, orderType: 3, side: 1, stopPrice: 90 },
  ]);
});

// The order's type decides which price counts: order 1 takes the limit price 95 and ignores the
// stop price 1, and order 2 does the reverse. NaN fails the check `price > 0`, and order 9 isn't
// open.
test.each([
  [{ orderId: 1, limitPrice: 95, stopPrice: 1 }, 95],
  [{ orderId: 2, limitPrice: 1, stopPrice: 85 }, 85],
  [{ orderId: 1, stopPrice: 85 }, undefined],
  [{ orderId: 1, limitPrice: Number.NaN }, undefined],
  [{ orderId: 3, limitPrice: 95, stopPrice: 85 }, undefined],
  [{ orderId: 9, limitPrice: 95, stopPrice: 85 }, undefined],
])('returns the new price of a dragged order from the message %j of the chart page: %p', (move, price) => {
  expect(getMovedOrder(OPEN, move)?.price).toBe(price);
});
