/*
 * Mounts the hook with fake timers and a simulated focused screen, and counts how often it asks
 * before an answer arrives.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { appStore } from '@/stores';
import { StoresProvider } from '@/stores/context';
import { useUntilKnown } from './use_until_known';

/**
 * The hook's focus check needs a navigation object; this one always has focus and never reports a
 * change.
 */
const inFront = { isFocused: () => true, addListener: () => () => undefined };

const wrapper = ({ children }: PropsWithChildren) => (
  <NavigationContext value={inFront as never}>
    <StoresProvider appStore={appStore}>{children}</StoresProvider>
  </NavigationContext>
);

afterEach(() => jest.useRealTimers());

test('what could not be read is asked for again until it is there, and no longer', async () => {
  jest.useFakeTimers();
  appStore.userStore.setAccountId(5);
  appStore.authStore.setIsAuthorized(true);
  const ask = jest.fn().mockRejectedValueOnce({}).mockRejectedValueOnce({}).mockResolvedValue('1.38');

  const { result } = renderHook(() => useUntilKnown(ask), { wrapper });
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect([ask.mock.calls.length, result.current]).toEqual([1, undefined]);
  // Covers 25 seconds, enough for five pauses of 5000 ms. Two failures and one success make 3
  // calls, so the count also shows that the timer stopped.
  for (let round = 0; round < 5; round++) await act(() => jest.advanceTimersByTimeAsync(5000));
  expect([ask.mock.calls.length, result.current]).toEqual([3, '1.38']);
});
