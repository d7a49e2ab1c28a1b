/*
 * Renders `OrderItem` with small variations of one order and checks its time, status mark,
 * quantity, price and cancel button. The product and the instrument are registered once before the
 * tests, and each case overrides only the fields it is about.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import { OrderItem } from './order_item';

/**
 * Built from local date parts, so it reads 12:00 in whatever time zone the tests run. Month 0 is
 * January.
 */
const NOON = new Date(2027, 0, 15, 12).getTime();
const HOUR = 3_600_000;
const order = { OrderId: 7, Instrument: 1, OrderType: 'Market', Side: 'Buy', ReceiveTime: NOON } as const;

// The symbols and the number of decimals come from this configuration, so it has to be set before
// an order is rendered.
beforeAll(() => {
  QOVA_CONFIG.setProducts([{ productId: 1, symbol: 'BTC' } as ProductConfig]);
  QOVA_CONFIG.setInstruments([
    {
      instrumentId: 1,
      product1Id: 1,
      product1Symbol: 'BTC',
      product2Symbol: 'CAD',
      quantityIncrement: 0.005,
      priceIncrement: 0.01,
    } as InstrumentConfig,
  ]);
});

// Only a filled order shows its trade time, an hour after noon here. Without one it shows the time
// of receipt, as cancelled and expired orders do. An unknown state gets no mark.
test.each([
  [{ OrderState: 'FullyExecuted', TradeTimeMS: NOON + HOUR }, '13:00', 'Filled'],
  [{ OrderState: 'FullyExecuted' }, '12:00', 'Filled'],
  [{ OrderState: 'Canceled', TradeTimeMS: NOON + HOUR }, '12:00', 'Cancelled'],
  [{ OrderState: 'Expired', TradeTimeMS: NOON + HOUR }, '12:00', 'Expired'],
  [{ OrderState: 'Unknown' }, '12:00', null],
] as const)('shows a closed order with %j at the time %s', (fields, time, mark) => {
  render(<OrderItem {...order} {...fields} type="buy_closed" />);
  expect(screen.getByText(`Market buy 01/15/27 ${time}`)).toBeTruthy();
  expect(screen.queryByLabelText(/Filled|Cancelled|Expired/)?.props.accessibilityLabel ?? null).toBe(mark);
});

// A quantity or price of 0 gives way to `OrigQuantity` or `AvgPrice`, while other values win over
// them. Instrument 99 isn't registered, so its numbers appear without symbols and 0.125 keeps its
// third decimal.
test.each([
  [{ Quantity: 0, OrigQuantity: 0.755, Price: 0, AvgPrice: 1234.5 }, '0.755 BTC', '$1,234.50 CAD'],
  [{ Quantity: 1200, OrigQuantity: 1500, Price: 9, AvgPrice: 8 }, '1,200 BTC', '$9.00 CAD'],
  [{ OrigQuantity: 2, Price: 9 }, '2 BTC', '$9.00 CAD'],
  [{ Instrument: 99, Quantity: 0.25, Price: 0.125 }, '0.25', '$0.125'],
])('shows an order with the fields %j as the quantity %s and the price %s', (fields, quantity, price) => {
  render(<OrderItem {...order} {...fields} type="sell_closed" />);
  expect(screen.getByText(quantity)).toBeTruthy();
  expect(screen.getByText(price)).toBeTruthy();
});

test('cancels an open order by its order id', () => {
  // Hides an error that the swipe library logs only in tests.
  jest.spyOn(console, 'error').mockImplementationOnce(() => undefined);
  // Expects 7, the `OrderId`, which differs from the instrument's id of 1, so a mix-up of the two
  // would fail.
  const cancel = jest.fn();
  render(<OrderItem {...order} onCancelButtonPress={cancel} type="open" />);
  fireEvent.press(screen.getByText('CANCEL'));
  expect(cancel).toHaveBeenCalledWith(7);
});
