/*
 * Plays messages through a real `UtilsStore` with fake timers, and checks how long the banner
 * stays and which waiting message follows.
 */
import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import type { AppStore } from '@/stores/app_store';
import { StoresProvider } from '@/stores/context';
import { UtilsStore } from '@/stores/utils_store';
import { phrase } from '@/translations';
import { InAppMessage } from './in_app_message';

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('keeps a message visible for 3.5 seconds, and then shows only the latest of the waiting messages', () => {
  jest.useFakeTimers();
  const utilsStore = new UtilsStore();
  const show = (text: string) => act(() => utilsStore.setTopMessageKey(phrase(text)));
  render(
    <StoresProvider appStore={{ utilsStore } as AppStore}>
      <InAppMessage />
    </StoresProvider>,
  );

  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  show('Wrong code');
  wait(1000);
  show('Saved');
  // 3,400 ms after the first message, just short of its 3,500 ms.
  wait(2400);
  screen.getByText('Wrong code');
  show('Wrong code');
  // At 5,400 ms the first message has left, so the text found next belongs to the second "Wrong
  // code".
  wait(2000);
  screen.getByText('Wrong code');
  // Two announcements for three messages show that "Saved" was skipped.
  expect(announce).toHaveBeenCalledTimes(2);
  wait(6000);
  expect(screen.queryByText('Wrong code')).toBeNull();
  expect(utilsStore.topMessageKey).toBe('');
  jest.useRealTimers();
});
