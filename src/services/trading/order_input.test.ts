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

const typed = (text: string, decimals?: number) => {
  let value = '';
  formatInputValue((next) => {
    value = next;
  }, decimals)(text);
  return value;
};

test.each([
  ['cut, never rounded', getValueForFieldNumber(12.34999), '12.34'],
  ['a point typed last', getValueForFieldNumber('12.'), '12.'],
  ['whole', getValueForFieldNumber(12.999, 0), '12'],
  ['tiny', getValueForFieldNumber(1e-7, 8), '0.0000001'],
  ['nothing', getValueForFieldNumber(0), ''],
  ['a typed zero', getValueForFieldNumber('0'), '0'],
  ['grouped by thousands', getValueForFieldNumber('1,234.567'), '1234.56'],
  ['a comma typed last', getValueForFieldNumber('12,'), '12.'],
  ['without end', getValueForFieldNumber(Number.POSITIVE_INFINITY), ''],
  ['typed', typed('1234.567', 2), '1234.56'],
  ['typed, uncut', typed('1,234.567'), '1234.567'],
  ['a total', getTotalValueOnChangeOrderSize('0.5', 3, 2), '1.5'],
  ['a total that doubles miss', getTotalValueOnChangeOrderSize('0.57', 100, 2), '57'],
  ['no total', getTotalValueOnChangeOrderSize('0', 100, 2), ''],
  ['no price', getTotalValueOnChangeOrderSize('1', Number.POSITIVE_INFINITY, 2), ''],
])('a field shows %s', (_, shown, expected) => {
  expect(shown).toBe(expected);
});

test('limits of an order size', () => {
  expect(['0.001', '0.0001', '12'].map((size) => isMoreDigitsThanLimit(size))).toEqual([false, true, false]);
  expect(['', '0', '0.01', '-1'].map((size) => isOrderSizeOutOfLimit(size))).toEqual([
    true,
    true,
    false,
    true,
  ]);
});

test.each([
  [OrderType.Market, { OrderType: 1 }],
  [OrderType.Stop, { OrderType: 3 }],
  [OrderType.FillOrKill, { OrderType: 2, TimeInForce: 4 }],
  [OrderType.IOC, { OrderType: 2, TimeInForce: 3 }],
  [OrderType.ReserveOrder, { OrderType: 2, UseDisplayQuantity: true }],
])('the choice %p is sent as %p', (type, sent) => {
  expect(sentOrderType(type)).toEqual(sent);
});

test('a fee is taken from what comes in', () => {
  const order = { quantity: '0.5', total: '1000', symbol: 'CAD' };
  expect(feeTexts({ ...order, side: 0, symbol: 'BTC' }, 0.001)).toEqual({ fee: '0.001', received: '0.499' });
  expect(feeTexts({ ...order, side: 1 }, 2.5)).toEqual({ fee: '2.50', received: '997.50' });
  expect(feeTexts({ ...order, side: 1 }, 0)).toEqual({ fee: '--.--', received: '--.--' });
});

test.each([
  [0.01, 2],
  [1e-8, 8],
  [0.00000125, 8],
  [1, 0],
  [undefined, 0],
])('the increment %p has %p decimals', (increment, decimals) => {
  expect(getDecimalsFromIncrement(increment)).toBe(decimals);
});

test.each([
  [2.5e-7, '0.00000025'],
  [1.5e25, '15000000000000000000000000'],
  [0.5, '0.5'],
  [undefined, ''],
])('%p in plain text is "%s"', (value, text) => {
  expect(toFixed(value)).toBe(text);
});

test('cutting goes downwards, by decimals', () => {
  expect([truncateDecimals(1.13, 2), truncateDecimals(-1.231, 2)]).toEqual([1.13, -1.24]);
});
