import { renderHook } from '@testing-library/react-native';
import { useIsFirstFetch } from './use_is_first_fetch';
import { useIsSessionReconnected } from './use_is_session_reconnected';
import { keyboardBar, useKeyboardManager } from './use_keyboard_manager';

test('`useIsSessionReconnected` is true only in the first render after a reconnection', () => {
  const seen: boolean[] = [];
  const { rerender } = renderHook((isUp: boolean) => seen.push(useIsSessionReconnected(isUp)), {
    initialProps: true,
  });
  for (const isUp of [true, false, false, true, true]) rerender(isUp);
  expect(seen).toEqual([false, false, false, false, true, false]);
});

test('`useIsFirstFetch` is true only in the first render', () => {
  const { result, rerender } = renderHook(() => useIsFirstFetch());
  expect(result.current).toBe(true);
  rerender({});
  expect(result.current).toBe(false);
});

test('keeps the keyboard bar enabled until both open forms have closed', () => {
  const page = renderHook(useKeyboardManager);
  renderHook(useKeyboardManager).unmount();
  expect(keyboardBar.isOn).toBe(true);
  page.unmount();
  expect(keyboardBar.isOn).toBe(false);
});
