/*
 * Tests that `useUntilKnown` and `useWalletRecord` repeat failed requests and stop after a
 * success. Mocks fail a fixed number of times before they deliver, and fake timers move through
 * the waits. The call counts prove both halves: too few would mean a missing retry, too many a
 * retry after success.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { RestApiService } from '@/services/rest_api_service';
import { appStore } from '@/stores';
import { StoresProvider } from '@/stores/context';
import { useUntilKnown } from './use_until_known';
import { useWalletRecord } from './use_wallet_record';

/**
 * Stands in for a navigation screen that is focused throughout. `addListener` returns an
 * unsubscribe function that does nothing.
 */
const inFront = { isFocused: () => true, addListener: () => () => undefined };

const wrapper = ({ children }: PropsWithChildren) => (
  <NavigationContext value={inFront as never}>
    <StoresProvider appStore={appStore}>{children}</StoresProvider>
  </NavigationContext>
);

beforeEach(() => {
  jest.useFakeTimers();
  appStore.userStore.setAccountId(5);
  appStore.authStore.setIsAuthorized(true);
});
afterEach(() => jest.useRealTimers());

test('what could not be read is asked for again until it is there, and no longer', async () => {
  const ask = jest.fn().mockRejectedValueOnce({}).mockRejectedValueOnce({}).mockResolvedValue('1.38');

  const { result } = renderHook(() => useUntilKnown(ask), { wrapper });
  // The first request fails at once, and 4 seconds later no second one has been sent.
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect([ask.mock.calls.length, result.current]).toEqual([1, undefined]);
  // Passes 25 seconds in steps, each in its own `act`, so that React can render between them. Two
  // failures and one success make 3 calls, and the remaining time adds none.
  for (let round = 0; round < 5; round++) await act(() => jest.advanceTimersByTimeAsync(5000));
  expect([ask.mock.calls.length, result.current]).toEqual([3, '1.38']);
});

test('a wallet that was known and could not be read anew does not keep its old figures', async () => {
  const holding = (available: number) => ({ data: [{ productId: 1, available }] }) as never;
  const ask = jest.spyOn(RestApiService.portfolioApi, 'portfolioGetMobileInfo');
  ask.mockResolvedValueOnce(holding(1)).mockRejectedValueOnce({}).mockResolvedValue(holding(3));

  const { result } = renderHook(() => useWalletRecord(1), { wrapper });
  await act(() => jest.advanceTimersByTimeAsync(1));
  // This second request fails, yet the figure 1 from the first reply is still shown. The third
  // request, which the test doesn't trigger itself, replaces it with 3.
  await act(() => result.current.reload());
  expect(result.current.data?.available).toBe(1);
  for (let round = 0; round < 5; round++) await act(() => jest.advanceTimersByTimeAsync(5000));
  expect([ask.mock.calls.length, result.current.data?.available]).toEqual([3, 3]);
});
