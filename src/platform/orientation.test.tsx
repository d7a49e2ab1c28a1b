/*
 * Tests the time limit of `useUprightWindow` with fake timers, in a window that never becomes
 * upright.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useUprightWindow } from './orientation';

/**
 * The frame is wider than tall (852 > 393), so the hook's size check fails and only its timer can
 * make it return true.
 */
const SIDEWAYS = {
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
  frame: { x: 0, y: 0, width: 852, height: 393 },
};
const SidewaysWindow = ({ children }: PropsWithChildren) => (
  <SafeAreaProvider initialMetrics={SIDEWAYS}>{children}</SafeAreaProvider>
);

test('waits only one second for the system to turn the window', () => {
  jest.useFakeTimers();
  const { result } = renderHook(useUprightWindow, { wrapper: SidewaysWindow });
  act(() => jest.advanceTimersByTime(999));
  expect(result.current).toBe(false);
  act(() => jest.advanceTimersByTime(1));
  expect(result.current).toBe(true);
});
