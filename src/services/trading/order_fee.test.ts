import { feeTexts } from './order_fee';

test('deducts the fee from the received amount', () => {
  const order = { quantity: '0.5', total: '1000', symbol: 'CAD' };
  expect(feeTexts({ ...order, side: 0, symbol: 'BTC' }, 0.001)).toEqual({ fee: '0.001', received: '0.499' });
  expect(feeTexts({ ...order, side: 1 }, 2.5)).toEqual({ fee: '2.50', received: '997.50' });
  expect(feeTexts({ ...order, side: 1 }, 0)).toEqual({ fee: '--.--', received: '--.--' });
});
