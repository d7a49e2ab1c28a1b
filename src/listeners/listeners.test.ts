import { renderHook } from '@testing-library/react-native';
import { useIsFirstFetch } from './use_is_first_fetch';
import { useIsSessionReconnected } from './use_is_session_reconnected';
import { keyboardBar, useKeyboardManager } from './use_keyboard_manager';

test('a session that comes back is told in one render', () => {
  const seen: boolean[] = [];
  const { rerender } = renderHook((isUp: boolean) => seen.push(useIsSessionReconnected(isUp)), {
    initialProps: true,
  });
  for (const isUp of [true, false, false, true, true]) rerender(isUp);
  expect(seen).toEqual([false, false, false, false, true, false]);
});

test('only the first render is the first', () => {
  const { result, rerender } = renderHook(() => useIsFirstFetch());
  expect(result.current).toBe(true);
  rerender({});
  expect(result.current).toBe(false);
});

test('a form that closes over another one leaves it the bar above its keyboard', () => {
  const page = renderHook(useKeyboardManager);
  renderHook(useKeyboardManager).unmount();
  expect(keyboardBar.isOn).toBe(true);
  page.unmount();
  expect(keyboardBar.isOn).toBe(false);
});
