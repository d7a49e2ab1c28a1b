/*
 * Checks with fake timers that a message arriving while another is visible is dropped, and that
 * the banner works again afterwards.
 */
import { act, render, screen } from '@testing-library/react-native';
import type { AppStore } from '@/stores/app_store';
import { StoresProvider } from '@/stores/context';
import { UtilsStore } from '@/stores/utils_store';
import { phrase } from '@/translations';
import { InAppMessage } from './in_app_message';

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('shows a message for 3.5 seconds, and drops all messages that arrive during this time', () => {
  jest.useFakeTimers();
  const utilsStore = new UtilsStore();
  const show = (text: string) => act(() => utilsStore.setTopMessageKey(phrase(text)));
  render(
    <StoresProvider appStore={{ utilsStore } as AppStore}>
      <InAppMessage />
    </StoresProvider>,
  );

  show('First');
  wait(1000);
  show('Second');
  // 3,400 ms after "First" appeared, so it must still be there.
  wait(2400);
  screen.getByText('First');
  expect(utilsStore.topMessageKey).not.toBe('');
  wait(2000);
  // An empty key at 5,400 ms means that "Second" didn't follow when "First" left.
  expect(utilsStore.topMessageKey).toBe('');

  // With nothing visible any more, a new message appears at once.
  show('Third');
  screen.getByText('Third');
  wait(6000);
  expect(utilsStore.topMessageKey).toBe('');
  jest.useRealTimers();
});
