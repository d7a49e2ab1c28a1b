import { OrderSide, OrderType, TimeInForce } from '@/services/trading/order_vocabulary';
import { confirmationRows } from './confirmation_rows';

const order = {
  product1Symbol: 'BTC',
  product2Symbol: 'CAD',
  orderSide: OrderSide.Sell,
  orderType: OrderType.Limit,
  orderSize: '1234.5',
  fees: '2.50',
  received: '~ 997.50',
};

const rowsOf = (more: Partial<Parameters<typeof confirmationRows>[0]>) =>
  confirmationRows({ ...order, ...more }).map(({ title, value }) => `${title} ${value}`);

test('shows the fee and the received amount of a sell order in dollars', () => {
  expect(
    rowsOf({
      priceTitle: 'advanced_trading:exchange_modal.limit_price',
      price: '0', // a price of 0 must be shown, not treated as missing
      timeInForce: TimeInForce.GTC,
    }),
  ).toEqual([
    'Order Type: Limit',
    'Order Size: 1,234.5 BTC',
    'Limit price: 0 CAD',
    'Time In Force: Good till cancelled',
    'Fees: 2.50 CAD',
    'Received: ~ 997.50 CAD',
  ]);
});

test('shows the fee and the received amount of a buy order in the bought asset', () => {
  // An order without a time in force has no row for it.
  const buy = { orderSide: OrderSide.Buy, orderType: OrderType.BlockTrade, timeInForce: TimeInForce.Unknown };
  expect(rowsOf(buy)).toEqual([
    'Order Type: ',
    'Order Size: 1,234.5 BTC',
    'Fees: 2.50 BTC',
    'Received: ~ 997.50 BTC',
  ]);
});
