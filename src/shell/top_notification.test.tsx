/*
 * Shows notifications from a real `UtilsStore` under fake timers, and checks announcements, taps
 * and replacement.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import type { AppStore } from '@/stores/app_store';
import { StoresProvider } from '@/stores/context';
import { NotificationType } from '@/stores/notification';
import { UtilsStore } from '@/stores/utils_store';
import { phrase } from '@/translations';
import { TopNotification } from './top_notification';

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

let utilsStore: UtilsStore;
/**
 * Has no `act` of its own: tests wrap it, and in callbacks `fireEvent` already does so.
 */
const notify = (text: string, callback?: () => void) =>
  utilsStore.setTopNotification({ type: NotificationType.successful, messageKey: phrase(text), callback });

beforeEach(() => {
  jest.useFakeTimers();
  utilsStore = new UtilsStore();
  render(
    <StoresProvider appStore={{ utilsStore } as AppStore}>
      <TopNotification />
    </StoresProvider>,
  );
});
afterEach(() => jest.useRealTimers());

test('screen readers announce a notification even if it has the same text as the previous one', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  act(() => notify('Placed'));
  wait(1000);
  // Both changes happen in one `act`, so React renders once and never sees the gap between them.
  act(() => {
    utilsStore.setTopNotification(null);
    notify('Placed');
  });
  expect(announce).toHaveBeenCalledTimes(2);
});

test('a double tap on a notification runs its callback only once', () => {
  const onTap = jest.fn(() => notify('Edited'));
  act(() => notify('Placed', onTap));
  wait(1000);
  // Kept in a variable because the first press replaces the text, and the second must hit the same
  // card.
  const card = screen.getByText('Placed');
  fireEvent.press(card);
  fireEvent.press(card);
  expect(onTap).toHaveBeenCalledTimes(1);
});

test('a notification that replaces the previous one stays for its full time, and then closes by itself', () => {
  act(() => notify('Placed', () => notify('Edited')));
  wait(1000);
  fireEvent.press(screen.getByText('Placed'));
  // Now 3,700 ms after "Placed" and 2,700 ms after the tap. "Edited" is still visible because its
  // time starts when it comes to rest, and no timer of "Placed" may cut it short.
  wait(2700);
  screen.getByText('Edited');
  // Leaves room for the rest of the stay and for the movement out.
  wait(5000);
  expect(screen.queryByText('Edited')).toBeNull();
  expect(utilsStore.topNotification).toBeNull();
});
