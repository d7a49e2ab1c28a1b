/*
 * Runs the order page's chart through its whole life against a simulated exchange: loading, a live
 * price, a change of market, a refused request and a retry. The requests recorded on the way are
 * compared at the end, as their order matters as much as their number.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { WebSocketManager } from '@/services/web_socket_manager';
import { openScreen } from '../../../../../test/open_screen';
import { SetOrderChart } from './ticker_history_chart';

const app = openScreen({ as: 'olivia' });

const nothing = () => undefined;
/**
 * The range, interval and chart type are all supported values, so the chart starts with exactly
 * these and not with fallbacks.
 */
const DEFAULTS = {
  priceIncrement: 0.01,
  isSocketSessionConnected: true,
  defaultTimeframe: '24H',
  defaultInterval: '30m',
  isCandleDefaultValue: true,
  setDefaultTimeframeTrade: nothing,
  setDefaultIntervalTrade: nothing,
  setIsCandleDefaultValue: nothing,
};

test('subscribes to the prices of the chosen market only while its chart is open', async () => {
  await app.connect();
  // The spy has no replacement implementation, so requests are recorded and still reach the
  // simulated exchange.
  const request = jest.spyOn(WebSocketManager, 'request');
  const sent = () =>
    request.mock.calls
      .filter(([method]) => method.includes('Ticker'))
      .map(([method, payload]) => `${method} ${(payload as { InstrumentId: number }).InstrumentId}`);
  // Finds the first text such as "999,999.00". It's undefined until the chart shows prices, so the
  // test also uses it to wait for loading to finish.
  const highest = () => screen.queryAllByText(/^[\d,]+\.\d\d$/)[0]?.props.children;

  const chart = app.show(<SetOrderChart {...DEFAULTS} instrumentId={1} />);
  await waitFor(() => expect(highest()).toBeDefined());
  const before = highest();
  await act(async () => app.exchange.control.publish('BTC/CAD', 999_999));
  await waitFor(() => expect(highest()).toBe('999,999.00'));
  expect(before).not.toBe('999,999.00');
  // This price of the first market must not appear in the chart of the second market.
  app.exchange.control.publish('BTC/CAD', 888_888);
  chart.unmount();

  // Only the history is refused. The subscription before it succeeds, so it must still be ended.
  app.exchange.control.refuse('GetTickerHistory', 'Not now');
  const other = app.show(<SetOrderChart {...DEFAULTS} instrumentId={2} />);
  await screen.findByText('Not now');
  app.exchange.control.restore();
  await act(async () => fireEvent.press(screen.getByText('Try again')));
  await waitFor(() => expect(highest()).toBeDefined());
  expect(highest()).not.toBe('888,888.00');
  other.unmount();

  // The middle row is the refused attempt. Pressing "Try again" ends its subscription first, and
  // only then does the third row begin.
  expect(sent()).toEqual([
    ...['SubscribeTicker 1', 'GetTickerHistory 1', 'UnsubscribeTicker 1'],
    ...['SubscribeTicker 2', 'GetTickerHistory 2', 'UnsubscribeTicker 2'],
    ...['SubscribeTicker 2', 'GetTickerHistory 2', 'UnsubscribeTicker 2'],
  ]);
});
