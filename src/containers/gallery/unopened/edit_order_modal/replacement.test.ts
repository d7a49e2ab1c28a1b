/*
 * Checks `canReplace` and `getReceived` with one table, so each row states both whether an order
 * may be sent and what it would yield. The rows sit on or just beside a limit.
 */
import { canReplace, getReceived, type WorkingOrder } from './replacement';

/**
 * Holds 100 × 2 = 200 of the quote product as a buy, or 2 of the base product as a sale. With the
 * balance of 50, the limits are 250 and 52.
 */
const limit = { OrderType: 'Limit', Price: 100, Quantity: 2 } as WorkingOrder;
/**
 * With a `Price` of 0, the buy for 250 passes only if the held funds are based on `StopPrice`.
 */
const stop = { OrderType: 'StopMarket', Price: 0, StopPrice: 100, Quantity: 2 } as WorkingOrder;
const buy = { ...limit, Side: 'Buy' } as const;
const sell = { ...limit, Side: 'Sell' } as const;
const market = { minimumQuantity: 0.1 };

// The user has an available balance of 50, in addition to the funds that the open order holds. The fee is 0.15.
test.each<[string, WorkingOrder, price: string, quantity: string, can: boolean, received: string]>([
  ['a buy for the whole balance', buy, '125', '2', true, '1.85'],
  ['a buy that costs a cent more than the balance', buy, '125.005', '2', false, '1.85'],
  ['a buy whose fee exceeds the received amount', buy, '2500', '0.1', true, '-0.05'],
  ['a stop buy at its stop price', { ...stop, Side: 'Buy' }, '125', '2', true, '1.85'],
  ['a sell of the whole balance', sell, '0.3', '52', true, '15.45'],
  ['a sell of slightly more than the balance', sell, '0.3', '52.0001', false, '15.45003'],
  ['a stop sell at its stop price', { ...stop, Side: 'Sell' }, '90', '2', true, '179.85'],
  ['a quantity below the minimum', sell, '100', '0.0999', false, '9.84'],
  ['a missing price', buy, '', '1', false, '0.85'],
  ['a price of 0', sell, '0', '1', false, '-0.15'],
  ['a missing quantity', buy, '100', '', false, '-0.15'],
])(
  'validates the new price and quantity of an open order: %s',
  (_, order, price, quantity, can, received) => {
    expect(canReplace(order, { price, quantity }, market, 50)).toBe(can);
    // Compared as text, so digits such as those in 15.45003 must match exactly.
    expect(getReceived(order, { price, quantity }, '0.15').toFixed()).toBe(received);
  },
);
