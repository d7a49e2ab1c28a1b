/*
 * Checks that alerts appear again if they were replaced, opened in the background or closed too
 * early. `startAndroid` simulates a system with one open alert, whose first button a test can
 * press. `read` collects the titles of alerts whose press reached the button's own handler.
 */
import { Alert, AppState } from 'react-native';
import { alert } from './alert';
import { platformOS } from './os';
import { READING_MS } from './touch_guard';

/** Mocks Android's alerts: a new alert replaces the open one, and none appears while the app is in the background. */
function startAndroid() {
  jest.replaceProperty(platformOS, 'isAndroid', true);
  let open: Parameters<typeof Alert.alert> | undefined;
  let notify: (state: 'active' | 'background') => void = () => undefined;
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    notify = listener as typeof notify;
    return { remove: () => undefined } as never;
  });
  jest.spyOn(Alert, 'alert').mockImplementation((...dialog) => {
    if (AppState.currentState !== 'active') return;
    const before = open;
    open = dialog;
    // Running `onDismiss` of the replaced alert is what makes `alert` remember it for later.
    before?.[3]?.onDismiss?.();
  });
  return {
    shown: () => open?.[0],
    press() {
      const [, , buttons] = open ?? [];
      // Closes the alert before its handler runs, because the handler may show another alert at
      // once. That one must neither count as a replacement nor be cleared afterwards.
      open = undefined;
      buttons?.[0]?.onPress?.();
    },
    setState(state: 'active' | 'background') {
      // The state must change before the listener runs, because `alert` reads it again before it
      // shows the waiting alert.
      AppState.currentState = state;
      notify(state);
    },
  };
}

let read: string[];
const showAlert = (title: string) => alert(title, '', [{ text: 'OK', onPress: () => read.push(title) }]);
beforeEach(() => {
  read = [];
  jest.useFakeTimers();
});
afterEach(() => {
  jest.runAllTimers();
  jest.useRealTimers();
});

test('on Android, shows a replaced alert again when the newer alert closes, even after a double tap', () => {
  const { shown, press, setState } = startAndroid();
  setState('active');
  showAlert('Withdrawal status unknown');
  showAlert('No connection');
  alert('Saved');
  for (const title of ['Saved', 'No connection', 'Withdrawal status unknown']) {
    expect(shown()).toBe(title);
    jest.advanceTimersByTime(READING_MS);
    press();
    jest.advanceTimersByTime(200);
    press(); // hits the alert that has just reappeared, which the user hasn't read yet
  }
  expect(shown()).toBeUndefined();
  // "Saved" is missing because its default button has no handler.
  expect(read).toEqual(['No connection', 'Withdrawal status unknown']);
});

test('on Android, an alert that is opened in the background appears when the user returns to the app', () => {
  const { shown, press, setState } = startAndroid();
  setState('background');
  showAlert('Converted');
  expect(shown()).toBeUndefined();
  setState('active');
  expect(shown()).toBe('Converted');
  jest.advanceTimersByTime(READING_MS);
  press();
  expect(read).toEqual(['Converted']);
});

test.each(['iOS', 'Android'])(
  'on %s, shows an alert again that the user has closed without reading it',
  (system) => {
    const { shown, press, setState } = startAndroid();
    // Must follow `startAndroid`, which sets `isAndroid` to true.
    jest.replaceProperty(platformOS, 'isAndroid', system === 'Android');
    setState('active');
    showAlert('Sign out?');
    // Each early press restarts the reading time. The second press comes `READING_MS` + 299 ms
    // after the alert first appeared, but is still too early for the alert that reappeared.
    for (const pause of [300, READING_MS - 1]) {
      jest.advanceTimersByTime(pause);
      press();
      expect(shown()).toBe('Sign out?');
    }
    expect(read).toEqual([]);
    jest.advanceTimersByTime(READING_MS);
    press();
    expect(read).toEqual(['Sign out?']);
  },
);
