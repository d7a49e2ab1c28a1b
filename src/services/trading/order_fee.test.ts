import { feeTexts } from './order_fee';

const order = { side: 1, quantity: '0.5', total: '1000', symbol: 'CAD' };

test.each([
  ['a buy', { ...order, side: 0, symbol: 'BTC' }, 0.001, '0.001', '0.499'],
  ['a sale for dollars', order, 2.5, '2.50', '997.50'],
  ['a fee of less than a cent', { ...order, total: '2' }, 0.004, '0.004', '1.996'],
  ['a fee with too many decimals', order, '2.123456789', '2.12345678', '997.87654322'],
  ['a sale for bitcoin', { ...order, total: '0.00002', symbol: 'BTC' }, 4e-8, '0.00000004', '0.00001996'],
  ['an unknown fee', order, 0, '--.--', '--.--'],
])('deducts the fee from the received amount: %s', (_, of, amount, fee, received) => {
  expect(feeTexts(of, amount)).toEqual({ fee, received });
});
