/** @jest-environment node */
import { BigNumber } from '@/utils/decimal';
import { Accounts } from './accounts';
import { MatchingEngine } from './matching';
import type { Order, OrderRequest } from './order';

/**
 * Checks the matching engine through real order sequences, judging it by the returned orders and
 * the accounts' balances rather than by its reports. Table cases write each order as a short
 * tuple, which becomes a full request and is sent to an engine that starts with an empty book and
 * equal funds. Later steps depend on earlier ones, because resting orders and the last trade price
 * carry over within a test, while nothing carries over between tests. Separate tests at the end
 * cover what one final state can't show: the visible quantity after each fill, and cancelling or
 * replacing orders.
 */
const [BTC, CAD] = [1, 5];
const [ANN, BEN, CAT] = [11, 12, 13];
/**
 * The increments and the minimum are chosen so that each rejection can be reached alone: 0.009 is
 * a whole number of 0.001 steps but below 0.01, while 1.0005 is large enough but falls between two
 * steps.
 */
const market = {
  instrumentId: 7,
  symbol: 'BTCCAD',
  product1Id: BTC,
  product1Symbol: 'BTC',
  product2Id: CAD,
  product2Symbol: 'CAD',
  quantityIncrement: 0.001,
  priceIncrement: 0.01,
  minimumQuantity: 0.01,
  priceDecimals: 2,
  quantityDecimals: 3,
};

/**
 * Without a type, a step is a market order, so [BEN, 'Buy', '2'] needs no price. Quantities and
 * prices are strings, so that a case can also pass something that isn't a number, such as "many".
 */
type Step = [account: number, side: 'Buy' | 'Sell', quantity: string, type?: string, price?: string];

/**
 * Creates an order request. The type can be followed by the time in force and the visible quantity, for example "Limit
 * GTC 0.5". For stop orders, the price is the stop price, optionally followed by the limit price.
 */
function request([accountId, side, quantity, type = 'Market', price]: Step): OrderRequest {
  const [orderType = '', timeInForce = 'GTC', displayQuantity] = type.split(' ');
  // A missing price gives an empty list, so the limit price stays undefined. The case for a limit
  // order without a price relies on this.
  const prices = price?.split('/').map((one) => new BigNumber(one)) ?? [];
  // "95/92" on a StopLimit gives stop 95 and limit 92, and "95" on a StopMarket leaves the limit
  // undefined. Trailing types start with "Trailing", not "Stop", so they take the other branch
  // here, but the object below ignores that result and reads "8/1" as distance 8 and limit offset
  // 1.
  const [stopPrice, limitPrice] = orderType.startsWith('Stop') ? prices : [undefined, prices[0]];
  return {
    accountId,
    instrumentId: market.instrumentId,
    side,
    quantity: new BigNumber(quantity),
    type: orderType as OrderRequest['type'],
    timeInForce: timeInForce as OrderRequest['timeInForce'],
    displayQuantity: displayQuantity ? new BigNumber(displayQuantity) : undefined,
    ...(orderType.startsWith('Trailing')
      ? { trailingAmount: prices[0], limitOffset: prices[1] }
      : { stopPrice, limitPrice }),
  };
}

/**
 * Every call builds its own accounts and engine, so tests can't affect each other. Each account
 * can both buy and sell from the start.
 */
function open() {
  const accounts = new Accounts();
  for (const account of [ANN, BEN, CAT]) {
    accounts.credit(account, CAD, 1000);
    accounts.credit(account, BTC, 10);
  }
  const noReports = { order: () => {}, fill: () => {}, trade: () => {}, book: () => {} };
  // The clock stands still at 0. Orders of equal price still match oldest first, because the book
  // compares order ids, not times.
  const engine = new MatchingEngine([market], accounts, noReports, () => 0);
  /** Returns an account's balances in dollars and bitcoin, each with the amount on hold in parentheses. */
  const balances = (account: number) =>
    [CAD, BTC].map((product) => {
      const { amount, hold } = accounts.position(account, product);
      // After a buy order of 2 at 100.5, the dollar entry reads "1000 (201)": an amount on hold is
      // still part of the balance.
      return hold.isZero() ? String(amount) : `${amount} (${hold})`;
    });
  return { engine, balances };
}

/**
 * A rejection reason takes precedence over the state. Otherwise the second part is the unfilled
 * quantity, so a market order for 2 that finds only 0.5 gives "Canceled 1.5".
 */
const getState = (order?: Order) => order?.rejectReason ?? `${order?.state} ${order?.open}`;

// The fee is 0.1% of the received amount for the older order of a trade, and 0.2% for the newer one.
test.each<[name: string, steps: Step[], last: string, balances: Record<number, string[]>]>([
  [
    'keeps a limit order open and its amount on hold',
    [[ANN, 'Buy', '2', 'Limit', '100.5']],
    'Working 2',
    { [ANN]: ['1000 (201)', '10'] },
  ],
  [
    'matches the best price first, then the oldest order',
    [
      [ANN, 'Sell', '1', 'Limit', '101'],
      [BEN, 'Sell', '1', 'Limit', '100'],
      [ANN, 'Sell', '1', 'Limit', '100'],
      [CAT, 'Buy', '1.5'],
    ],
    'FullyExecuted 0',
    { [ANN]: ['1049.95', '9.5 (1.5)'], [BEN]: ['1099.9', '9'], [CAT]: ['850', '11.497'] },
  ],
  [
    'fills a limit order at better prices, and keeps the rest open',
    [
      [ANN, 'Sell', '1', 'Limit', '99'],
      [BEN, 'Buy', '3', 'Limit', '100'],
    ],
    'Working 2',
    { [ANN]: ['1098.901', '9'], [BEN]: ['901 (200)', '10.998'] },
  ],
  [
    'fills a market order as far as the book allows, and cancels the rest',
    [
      [ANN, 'Sell', '0.5', 'Limit', '100'],
      [BEN, 'Buy', '2'],
    ],
    'Canceled 1.5',
    { [BEN]: ['950', '10.499'] },
  ],
  [
    'rejects a market order if the book is empty',
    [[ANN, 'Buy', '1']],
    'No_Market',
    { [ANN]: ['1000', '10'] },
  ],
  [
    'fills an immediate-or-cancel order as far as possible, and cancels the rest',
    [
      [ANN, 'Buy', '1', 'Limit', '100'],
      [BEN, 'Sell', '3', 'Limit IOC', '100'],
    ],
    'Canceled 2',
    { [ANN]: ['900', '10.999'], [BEN]: ['1099.8', '9'] },
  ],
  [
    "cancels a fill-or-kill order that can't be filled completely",
    [
      [ANN, 'Buy', '1', 'Limit', '100'],
      [BEN, 'Sell', '3', 'Limit FOK', '100'],
    ],
    'Canceled 3',
    { [ANN]: ['1000 (100)', '10'], [BEN]: ['1000', '10'] },
  ],
  [
    'keeps a stop order waiting, with its amount on hold',
    [[ANN, 'Sell', '2', 'StopMarket', '95']],
    'Working 2',
    { [ANN]: ['1000', '10 (2)'] },
  ],
  [
    'triggers a stop order when a trade reaches its stop price',
    [
      [CAT, 'Buy', '1', 'Limit', '95'],
      [CAT, 'Buy', '3', 'Limit', '90'],
      [BEN, 'Sell', '1', 'Limit', '100'],
      [BEN, 'Buy', '1', 'Limit', '100'],
      [ANN, 'Sell', '2', 'StopMarket', '95'],
      [BEN, 'Sell', '1'],
    ],
    'FullyExecuted 0',
    { [ANN]: ['1179.64', '8'], [CAT]: ['725 (90)', '12.997'] },
  ],
  [
    'moves a trailing stop up with the price, but not down',
    [
      [CAT, 'Buy', '1', 'Limit', '90'],
      [BEN, 'Sell', '0.1', 'Limit', '100'],
      [BEN, 'Buy', '0.1'],
      [ANN, 'Sell', '1', 'TrailingStopMarket', '8'],
      [BEN, 'Sell', '0.1', 'Limit', '104'],
      [BEN, 'Buy', '0.1'],
      [BEN, 'Sell', '0.1', 'Limit', '96'],
      [BEN, 'Buy', '0.1'],
    ],
    'FullyExecuted 0',
    { [ANN]: ['1089.82', '9'] },
  ],
  [
    'keeps a triggered stop limit order open if the price is below its limit',
    [
      [CAT, 'Buy', '1', 'Limit', '95'],
      [CAT, 'Buy', '3', 'Limit', '90'],
      [ANN, 'Sell', '2', 'StopLimit', '95/92'],
      [BEN, 'Sell', '1'],
    ],
    'FullyExecuted 0',
    { [ANN]: ['1000', '10 (2)'], [CAT]: ['905 (270)', '10.999'] },
  ],
  [
    'fills a triggered trailing stop limit order down to its limit price',
    [
      [CAT, 'Buy', '1', 'Limit', '91'],
      [CAT, 'Buy', '1', 'Limit', '90'],
      [BEN, 'Sell', '0.1', 'Limit', '100'],
      [BEN, 'Buy', '0.1'],
      [ANN, 'Sell', '2', 'TrailingStopLimit', '8/1'],
      [BEN, 'Sell', '0.1'],
    ],
    'FullyExecuted 0',
    { [ANN]: ['1081.7362', '9.1 (1.1)'] },
  ],
  [
    'fills a reserve order beyond its visible quantity',
    [
      [ANN, 'Sell', '3', 'Limit GTC 0.5', '100'],
      [BEN, 'Buy', '2'],
    ],
    'FullyExecuted 0',
    { [ANN]: ['1199.8', '8 (1)'] },
  ],
  [
    "rejects a visible quantity above the order's quantity",
    [[ANN, 'Sell', '1', 'Limit GTC 2', '100']],
    'Invalid_Display_Qty',
    {},
  ],
  [
    'rejects a trailing stop whose distance exceeds the price',
    [[ANN, 'Sell', '1', 'TrailingStopMarket', '5']],
    'Invalid_Stop_Price',
    {},
  ],
  [
    'rejects an order that costs more than the balance',
    [[ANN, 'Buy', '10.01', 'Limit', '100']],
    'Not_Enough_Funds',
    { [ANN]: ['1000', '10'] },
  ],
  [
    'rejects an order that needs an amount on hold for an earlier order',
    [
      [ANN, 'Sell', '9', 'Limit', '100'],
      [ANN, 'Sell', '2', 'Limit', '100'],
    ],
    'Not_Enough_Funds',
    { [ANN]: ['1000', '10 (9)'] },
  ],
  [
    "rejects a quantity that isn't a multiple of the increment",
    [[ANN, 'Buy', '1.0005', 'Limit', '1']],
    'Invalid_Order_Quantity',
    {},
  ],
  [
    "rejects a quantity that isn't a number",
    [[ANN, 'Buy', 'many', 'Limit', '1']],
    'Invalid_Order_Quantity',
    {},
  ],
  [
    'rejects a quantity below the minimum',
    [[ANN, 'Buy', '0.009', 'Limit', '1']],
    'Less_Than_Minimum_Quantity',
    {},
  ],
  [
    "rejects a price that isn't a multiple of the increment",
    [[ANN, 'Buy', '1', 'Limit', '1.005']],
    'Invalid_Order_TickSize',
    {},
  ],
  ['rejects a limit order without a limit price', [[ANN, 'Buy', '1', 'Limit']], 'Invalid_Limit_Price', {}],
])('%s', (_, steps, last, expected) => {
  const { engine, balances } = open();
  // The engine goes on changing the order objects it returns, so states read after the loop
  // include the effects of later steps.
  const orders = steps.map((step) => engine.send(request(step)));
  // Just the last step's order is compared. When that step triggers an earlier stop order, as in
  // the stop cases, the stop order's result shows in its owner's balances instead.
  expect(getState(orders.at(-1))).toBe(last);
  // Object keys are strings, so the account ids are turned back into numbers. An empty record
  // skips the balance check.
  for (const [account, amounts] of Object.entries(expected))
    expect(balances(Number(account))).toEqual(amounts);
});

test('never shows more than the visible quantity of an order in the order book', () => {
  const { engine } = open();
  // Reads the book anew at each call. With a single sell order there is one price level, so the
  // list has one entry.
  const shown = () =>
    engine
      .book(market.instrumentId)
      ?.levels('Sell')
      .map(({ quantity }) => String(quantity));
  engine.send(request([ANN, 'Sell', '1.2', 'Limit GTC 0.5', '100']));
  expect(shown()).toEqual(['0.5']);
  engine.send(request([BEN, 'Buy', '0.2']));
  expect(shown()).toEqual(['0.3']);
  // This brings the filled total to 0.5, which uses up the first visible part, so the next 0.5 of
  // the remaining 0.7 appears.
  engine.send(request([BEN, 'Buy', '0.3']));
  expect(shown()).toEqual(['0.5']);
  // One order can take more than is visible: 0.6 is filled although 0.5 was shown. Of 1.2, 1.1 is
  // now filled, and the last 0.1 is less than the 0.4 left of the third part.
  engine.send(request([BEN, 'Buy', '0.6']));
  expect(shown()).toEqual(['0.1']);
});

test('releases held money when an order is cancelled or replaced', () => {
  const { engine, balances } = open();
  const first = engine.send(request([ANN, 'Buy', '2', 'Limit', '100']));
  const second = engine.replace(first, request([ANN, 'Buy', '3', 'Limit', '50']));
  // The hold of 200 for the first order is gone, and 3 × 50 = 150 is held for its replacement.
  expect(balances(ANN)).toEqual(['1000 (150)', '10']);
  expect([getState(first), second.origOrderId]).toEqual(['Canceled 2', first.orderId]);

  engine.cancel(second);
  expect(balances(ANN)).toEqual(['1000', '10']);
});

test('keeps an order open if its replacement is rejected', () => {
  const { engine, balances } = open();
  const order = engine.send(request([ANN, 'Buy', '3', 'Limit', '50']));
  // This would cost 15000, more than the balance of 1000. By the time the engine finds that out,
  // it has already taken the old order out of the book and must put it back.
  const replacement = engine.replace(order, request([ANN, 'Buy', '3', 'Limit', '5000']));
  expect(getState(replacement)).toBe('Not_Enough_Funds');
  expect(engine.openOrders(ANN)).toEqual([order]);
  expect(balances(ANN)).toEqual(['1000 (150)', '10']);

  // Cancelling releases the amount recorded on the order itself. If the failed replacement had
  // restored the account's hold but not that record, 150 would stay on hold here.
  engine.cancel(order);
  expect(balances(ANN)).toEqual(['1000', '10']);
});
