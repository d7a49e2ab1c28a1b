/*
 * Drives the sheet through a limit order that is first refused and then accepted. The test
 * connects, loads positions and subscribes to the order book itself, because the sheet only reads
 * market data that is already being followed. Requests are spied on, so that the orders sent can
 * be counted at the end.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { followBook } from '@/actions/market_data/order_book';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { openScreen } from '../../../../../test/open_screen';
import { AdvancedExchangeModal } from './advanced_exchange_modal';

const app = openScreen({ as: 'olivia' });

/**
 * With these increments and this minimum, the order typed below is valid: 0.001 BTC is ten times
 * the minimum of 0.0001, and at 100,000 CAD it costs 100 CAD.
 */
const BTC_CAD = {
  instrumentId: 1,
  productId: 5,
  abbreviation1: 'BTC',
  abbreviation2: 'CAD',
  currencyIcon: {},
  currencyIconFiat: {},
  currentBalanceValue: 0.185,
  quantityIncrement: 0.000001,
  priceIncrement: 0.01,
  minimumQuantity: 0.0001,
  buyValue: 128_000,
  sellValue: 128_100,
};

test('keeps the sheet open after a rejected order, so that the user can send the order again', async () => {
  const { control } = app.exchange;
  const { userStore } = appStore;
  await app.connect();
  await act(() => userStore.loadPositions(userStore.accountId));
  const { release } = followBook(appStore, BTC_CAD.instrumentId);
  const hide = jest.fn();
  const request = jest.spyOn(WebSocketManager, 'request');
  const sent = () => request.mock.calls.filter(([method]) => method === 'SendOrder');

  app.show(
    <AdvancedExchangeModal
      {...BTC_CAD}
      accountId={userStore.accountId}
      isVisible
      hide={hide}
      initialTabIndex={0}
    />,
  );
  fireEvent.press(screen.getByText('Limit'));
  fireEvent.changeText(screen.getByLabelText('Order size in BTC'), '0.001');
  fireEvent.changeText(screen.getByLabelText('Limit price in CAD'), '100000');
  // The first fee must have arrived before the next one is delayed. Otherwise the placeholders
  // could be left over from the first request.
  await waitFor(() => expect(screen.queryByText(/--\.--/)).not.toBeOnTheScreen());
  control.delay('GetOrderFee', 100);
  fireEvent.changeText(screen.getByLabelText('Order size in BTC'), '0.002');
  // While the new fee is loading, placeholders replace the previous fee.
  expect(screen.getAllByText(/--\.-- BTC/)).toHaveLength(2);
  fireEvent.changeText(screen.getByLabelText('Order size in BTC'), '0.001');
  control.refuse('SendOrder', 'Not today');
  const button = () => screen.getByRole('button', { name: 'Place buy order' });
  // Presses follow each other without an await, so the second one comes before the first order can
  // be answered.
  const place = (presses = 1) =>
    act(async () => {
      for (let press = 0; press < presses; press++) fireEvent.press(button());
    });
  await waitFor(() => expect(button()).toBeEnabled());

  await place();
  await waitFor(() => expect(app.alert.mock.lastCall).toContain('Not today'));
  expect(hide).not.toHaveBeenCalled();
  expect(screen.getByLabelText('Limit price in CAD').props.value).toBe('100,000');

  control.restore();
  await place(2); // a double tap must send only one order
  await waitFor(() => expect(hide).toHaveBeenCalledTimes(1));
  // One refused order plus one for the double tap. A second order from that tap would make three.
  expect(sent()).toHaveLength(2);
  expect(sent()[1]?.[1]).toMatchObject({ LimitPrice: '100000', Quantity: '0.001', OrderType: 2, Side: 0 });
  await act(release);
});
