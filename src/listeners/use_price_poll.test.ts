/*
 * Checks when `usePricePoll` sends requests, using fake timers and a connection mocked as open,
 * without which `poll` would return early.
 */
import { act, renderHook } from '@testing-library/react-native';
import { WebSocketManager } from '@/services/web_socket_manager';
import { setAppState } from '../../test/app_state';
import { usePricePoll } from './use_price_poll';

const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

/**
 * The hook reacts to a return through a `setTimeout` without delay, so the clock must run for 0
 * seconds to fire it.
 */
async function returnToApp() {
  setAppState('background');
  setAppState('active');
  await pass(0);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(WebSocketManager, 'connected', 'get').mockReturnValue(true);
});
afterEach(() => jest.useRealTimers());

test('requests prices every 10 seconds, and on a return to the app only if the last request is at least 10 seconds old', async () => {
  const loadPrices = jest.fn(async () => undefined);
  const { unmount } = renderHook(() => usePricePoll(loadPrices));
  const countAfter = async (seconds: number) => {
    await pass(seconds);
    return loadPrices.mock.calls.length;
  };
  expect([await countAfter(9), await countAfter(1), await countAfter(10)]).toEqual([0, 1, 2]);
  // The last request is 5 seconds old here, so the return sends nothing.
  await pass(5);
  await returnToApp();
  expect(await countAfter(0)).toBe(2);

  // Phones stop timers in the background.
  jest.setSystemTime(Date.now() + 60_000);
  // The clock jumped without firing timers, so the last request is now 65 seconds old. The return
  // sends the third request and restarts the 10-second wait.
  await returnToApp();
  expect([await countAfter(0), await countAfter(9), await countAfter(1)]).toEqual([3, 3, 4]);
  unmount();
});

test('requests no prices while the previous request is pending, for example during an outage', async () => {
  let connect = () => {};
  const loadPrices = jest.fn(() => new Promise<void>((resolve) => (connect = resolve)));
  const { unmount } = renderHook(() => usePricePoll(loadPrices));
  // The first request starts after 10 seconds and never settles. Later polls still fire but stop
  // at `isPending`.
  await pass(3600);
  await returnToApp();
  expect(loadPrices).toHaveBeenCalledTimes(1);
  connect();
  await pass(10);
  expect(loadPrices).toHaveBeenCalledTimes(2);
  unmount();
});
