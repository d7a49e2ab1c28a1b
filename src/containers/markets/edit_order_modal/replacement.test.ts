import { canReplace, receivedOf, type WorkingOrder } from './replacement';

const limit = { OrderType: 'Limit', Price: 100, Quantity: 2 } as WorkingOrder;
const stop = { OrderType: 'StopMarket', Price: 0, StopPrice: 100, Quantity: 2 } as WorkingOrder;
const buy = { ...limit, Side: 'Buy' } as const;
const sell = { ...limit, Side: 'Sell' } as const;
const market = { minimumQuantity: 0.1 };

// with 50 available beside what the order holds, and a fee of 0.15
test.each<[string, WorkingOrder, price: string, quantity: string, can: boolean, received: string]>([
  ['a buy for all there is', buy, '125', '2', true, '1.85'],
  ['a buy for a cent more', buy, '125.005', '2', false, '1.85'],
  ['a dear buy of little', buy, '2500', '0.1', true, '-0.05'],
  ['a stop order at its stop price', { ...stop, Side: 'Buy' }, '125', '2', true, '1.85'],
  ['a sale of all there is', sell, '0.3', '52', true, '15.45'],
  ['a sale of a little more', sell, '0.3', '52.0001', false, '15.45003'],
  ['a sale at a stop price', { ...stop, Side: 'Sell' }, '90', '2', true, '179.85'],
  ['less than the minimum', sell, '100', '0.0999', false, '9.84'],
  ['no price', buy, '', '1', false, '0.85'],
  ['a price of 0', sell, '0', '1', false, '-0.15'],
  ['no quantity', buy, '100', '', false, '-0.15'],
])('%s', (_, order, price, quantity, can, received) => {
  expect(canReplace(order, { price, quantity }, market, 50)).toBe(can);
  expect(receivedOf(order, { price, quantity }, '0.15').toFixed()).toBe(received);
});
