/*
 * Pins down how order forms turn numbers and typed text into field values, request fields and
 * displayed amounts. Most cases are tables that pair an input with its exact text, because amounts
 * travel as strings and a lost decimal or an exponent would change them.
 */
import { getDecimalsFromIncrement, toFixed, truncateDecimals } from './decimals';
import { feeTexts } from './order_fee';
import {
  formatInputValue,
  getTotalValueOnChangeOrderSize,
  getValueForFieldNumber,
  isMoreDigitsThanLimit,
  isOrderSizeOutOfLimit,
} from './order_input';
import { OrderType, sentOrderType } from './order_vocabulary';

/**
 * Runs the handler as a field would and returns what it hands on. The handler calls the setter
 * synchronously, so `value` is set before the return. Without `decimals`, only the commas are
 * removed.
 */
const typed = (text: string, decimals?: number) => {
  let value = '';
  formatInputValue((next) => {
    value = next;
  }, decimals)(text);
  return value;
};

// The exact total guards against binary arithmetic: 0.57 * 100 gives 56.99999999999999 in plain
// JavaScript, which would be cut to 56.99 instead of 57.
test.each([
  ['a number, rounded down', getValueForFieldNumber(12.34999), '12.34'],
  ['a trailing decimal point', getValueForFieldNumber('12.'), '12.'],
  ['a whole number', getValueForFieldNumber(12.999, 0), '12'],
  ['a small number without an exponent', getValueForFieldNumber(1e-7, 8), '0.0000001'],
  ['nothing for 0', getValueForFieldNumber(0), ''],
  ['a typed zero', getValueForFieldNumber('0'), '0'],
  ['a number without its commas', getValueForFieldNumber('1,234.567'), '1234.56'],
  ['a trailing comma as a decimal point', getValueForFieldNumber('12,'), '12.'],
  ['nothing for infinity', getValueForFieldNumber(Number.POSITIVE_INFINITY), ''],
  ['a typed amount, rounded down', typed('1234.567', 2), '1234.56'],
  ['a typed amount with all decimals', typed('1,234.567'), '1234.567'],
  ['a total', getTotalValueOnChangeOrderSize('0.5', 3, 2), '1.5'],
  ['an exact total', getTotalValueOnChangeOrderSize('0.57', 100, 2), '57'],
  ['nothing for a total of 0', getTotalValueOnChangeOrderSize('0', 100, 2), ''],
  ['nothing for an infinite total', getTotalValueOnChangeOrderSize('1', Number.POSITIVE_INFINITY, 2), ''],
])('shows %s in an amount field', (_, shown, expected) => {
  expect(shown).toBe(expected);
});

test('recognises order sizes with too many decimals, and sizes that are missing, 0 or negative', () => {
  // The arrow function keeps `map` from passing the index as the second argument, which would
  // replace the default limit of 3 decimals.
  expect(['0.001', '0.0001', '12'].map((size) => isMoreDigitsThanLimit(size))).toEqual([false, true, false]);
  expect(['', '0', '0.01', '-1'].map((size) => isOrderSizeOutOfLimit(size))).toEqual([
    true,
    true,
    false,
    true,
  ]);
});

// The last three types are all sent as type 2, and only the additional field tells them apart.
test.each([
  [OrderType.Market, { OrderType: 1 }],
  [OrderType.Stop, { OrderType: 3 }],
  [OrderType.FillOrKill, { OrderType: 2, TimeInForce: 4 }],
  [OrderType.IOC, { OrderType: 2, TimeInForce: 3 }],
  [OrderType.ReserveOrder, { OrderType: 2, UseDisplayQuantity: true }],
])('converts the order type %p to the request fields %p', (type, sent) => {
  expect(sentOrderType(type)).toEqual(sent);
});

test('deducts the fee from the received amount', () => {
  const order = { quantity: '0.5', total: '1000', symbol: 'CAD' };
  expect(feeTexts({ ...order, side: 0, symbol: 'BTC' }, 0.001)).toEqual({ fee: '0.001', received: '0.499' });
  expect(feeTexts({ ...order, side: 1 }, 2.5)).toEqual({ fee: '2.50', received: '997.50' });
  expect(feeTexts({ ...order, side: 1 }, 0)).toEqual({ fee: '--.--', received: '--.--' });
});

// JavaScript writes 1e-8 with an exponent, so counting the digits after a decimal point in that
// text would find none.
test.each([
  [0.01, 2],
  [1e-8, 8],
  [0.00000125, 8],
  [1, 0],
  [undefined, 0],
])('returns the number of decimals of the price step %p: %p', (increment, decimals) => {
  expect(getDecimalsFromIncrement(increment)).toBe(decimals);
});

// JavaScript switches to exponents below 1e-6 and from 1e21, so the first two values cross both
// bounds.
test.each([
  [2.5e-7, '0.00000025'],
  [1.5e25, '15000000000000000000000000'],
  [0.5, '0.5'],
  [undefined, ''],
])('writes %p without an exponent as "%s"', (value, text) => {
  expect(toFixed(value)).toBe(text);
});

// The positive case matters too: 1.13 * 100 is 112.99999999999999 in binary arithmetic, so simply
// flooring it would give 1.12.
test('rounds negative numbers down, away from zero: -1.231 becomes -1.24', () => {
  expect([truncateDecimals(1.13, 2), truncateDecimals(-1.231, 2)]).toEqual([1.13, -1.24]);
});
