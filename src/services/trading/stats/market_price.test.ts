/*
 * Checks the average price of market orders, given either a quantity or an amount of money, and
 * the conversion between quantity and total. Most cases share one small order book, so that
 * results can be compared.
 */
import { BigNumber } from '@/utils/decimal';
import { getQuantity, getTotal } from '../book_amounts';
import { getMarketPriceForPrimaryProduct, getMarketPriceForSecondaryProduct } from './market_price';

/**
 * The average price is infinite if the order book can't fill the order, whereas `getTotal` and
 * `getQuantity` return undefined.
 */
const BEYOND = Number.POSITIVE_INFINITY;
/**
 * The whole book offers 3 units for 100 + 2 × 101 = 302. Orders up to these limits can be filled.
 */
const asks = [
  { Price: 100, Quantity: 1 },
  { Price: 101, Quantity: 2 },
];
const one = [{ Price: 1000, Quantity: 1 }];

test.each([
  [2, asks, 100.5],
  [3, asks, 100.66666666666667],
  [4, asks, BEYOND],
  [0, asks, 0],
  [1, [], BEYOND],
  [0.5, one, 1000],
  [0.1, one, 999.9999850988387],
  // Both price levels together offer exactly 0.8. Floating-point numbers would add up to slightly less.
  [
    0.8,
    [
      { Price: 1, Quantity: 0.1 },
      { Price: 1, Quantity: 0.7 },
    ],
    0.9999999850988391,
  ],
])('returns the average price of a market order with the quantity %p', (quantity, levels, price) => {
  expect(getMarketPriceForPrimaryProduct(quantity, levels)).toBeCloseTo(price, 12);
});

test.each([
  [150, 100.33112772880568],
  [302, 100.66666666666667],
  [1000, BEYOND],
  [0, 0],
])('returns the average price of the quantity that %p dollars buy', (amount, price) => {
  expect(getMarketPriceForSecondaryProduct(amount, asks)).toBe(price);
});

// 1.5 units take 1 at 100 and 0.5 at 101, which makes 150.5.
test.each([
  ['an order that one price level fills', '0.1', '10'],
  ['an order that several price levels fill', '1.5', '150.5'],
  ['an order that takes the whole order book', '3', '302'],
])('converts between the quantity and the total of a market order: %s', (_, quantity, total) => {
  expect(getTotal(new BigNumber(quantity), asks)?.toFixed()).toBe(total);
  expect(getQuantity(new BigNumber(total), asks)?.toFixed()).toBe(quantity);
});

test('returns no total and no quantity for a market order that is larger than the order book', () => {
  expect(getTotal(new BigNumber('3.00000001'), asks)).toBeUndefined();
  expect(getQuantity(new BigNumber('302.01'), asks)).toBeUndefined();
});

test('never returns a quantity that costs more than the total that the user wants to spend', () => {
  // Stays below 302 dollars, so the book can fill each amount.
  for (let cents = 1; cents < 30_000; cents += 97) {
    const money = new BigNumber(cents).div(100);
    // Rounding down to 8 decimals keeps the cost within the budget: 150 dollars buy 1.4950495
    // units for 149.9999995, while 1.49504951 would cost more than 150. NaN keeps a missing
    // quantity from passing as a free order of 0.
    const quantity = getQuantity(money, asks)?.dp(8) ?? new BigNumber(Number.NaN);
    expect(getTotal(quantity, asks)?.lte(money)).toBe(true);
  }
});
