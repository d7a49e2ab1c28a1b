/*
 * Tests the calculations behind the order sheet against one small, fixed order book. The first
 * test follows a sum of money or a part of a balance until it has become a size. The table then
 * checks for each typed order whether it can be placed and, where the order book or the balance is
 * what stops it, which text the button shows.
 */
import type { Level2Row } from '@/services/level2_row';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { BigNumber } from '@/utils/decimal';
import {
  buttonText,
  canPlace,
  emptyOrder,
  type SheetMarket,
  type SheetOrder,
  withPart,
  withTotal,
} from './sheet_order';

const level = (Side: OrderSide, Price: number, Quantity: number) => ({ Side, Price, Quantity }) as Level2Row;
/**
 * A buy can take at most 1 + 10 = 11 from the sell levels. Both balances have more decimals than
 * the increments allow, so the tests can tell cutting from rounding up.
 */
const market: SheetMarket = {
  instrument: { quantityIncrement: 0.0001, priceIncrement: 0.01, minimumQuantity: 0.001 },
  levels: [level(OrderSide.Sell, 100, 1), level(OrderSide.Sell, 200, 10), level(OrderSide.Buy, 90, 5)],
  pegged: 100,
  balances: { base: new BigNumber('0.123456'), quote: new BigNumber('1000.005') },
};
const order = (side: OrderSide, type: OrderType, amounts: Partial<SheetOrder> = {}) => ({
  ...emptyOrder(type, side),
  ...amounts,
});
const { Buy, Sell } = OrderSide;

test('money buys what the book gives for it, and parts of a balance are cut', () => {
  // The first 100 buys 1 and the remaining 900 buys 4.5 at 200, which makes 5.5.
  expect(withTotal(order(Buy, OrderType.Market), '1000', market).size).toBe('5.5');
  expect(withPart(order(Buy, OrderType.Market), 1, market)).toMatchObject({ total: '1000.00', size: '5.5' });
  // A quarter of 0.123456 is 0.030864, cut to steps of 0.0001. The limit buy below stays empty
  // because withPart returns it unchanged.
  expect(withPart(order(Sell, OrderType.Limit), 0.25, market).size).toBe('0.0308');
  expect(withPart(order(Buy, OrderType.Limit), 0.25, market).size).toBe('');
});

const LIMIT = 'simple_trading:exceeds_limit';
const FUNDS = 'simple_trading:insufficient_funds';

// A text as outcome also means that the order can't be placed. A size of 12 exceeds the 11 on
// offer; a size of 6 costs 100 + 5 × 200 = 1100, more than the 1000.005 there is.
test.each<[string, SheetOrder, canGo: boolean | typeof LIMIT | typeof FUNDS]>([
  ['a limit order', order(Buy, OrderType.Limit, { size: '1', limitPrice: '99' }), true],
  ['one without a price', order(Buy, OrderType.Limit, { size: '1' }), false],
  ['one at 0', order(Buy, OrderType.Limit, { size: '1', limitPrice: '0.00' }), false],
  [
    'a stop limit order without its stop',
    order(Buy, OrderType.StopLimit, { size: '1', limitPrice: '9' }),
    false,
  ],
  [
    'a trailing order that trails by 0',
    order(Buy, OrderType.TrailingStopMarket, { size: '1', trailingAmount: '0' }),
    false,
  ],
  [
    'one without an offset',
    order(Buy, OrderType.TrailingStopLimit, { size: '1', trailingAmount: '5' }),
    true,
  ],
  ['a reserve order', order(Buy, OrderType.ReserveOrder, { size: '1', limitPrice: '9' }), true],
  [
    'one that shows nothing',
    order(Buy, OrderType.ReserveOrder, { size: '1', limitPrice: '9', displayQuantity: '0' }),
    false,
  ],
  [
    'one that shows too much',
    order(Buy, OrderType.ReserveOrder, { size: '1', limitPrice: '9', displayQuantity: '2' }),
    false,
  ],
  ['less than the minimum', order(Buy, OrderType.Limit, { size: '0.0009', limitPrice: '9' }), false],
  ['more than the book', order(Buy, OrderType.Market, { size: '12' }), LIMIT],
  ['more than there is to spend', order(Buy, OrderType.Market, { size: '6' }), FUNDS],
  ['more than there is to sell', order(Sell, OrderType.Market, { size: '0.1235' }), FUNDS],
])('%s', (_, typed, outcome) => {
  expect(canPlace(typed, market)).toBe(outcome === true);
  if (typeof outcome === 'string') expect(buttonText(typed, market)).toBe(outcome);
});
