/*
 * Drives the sheet through its visible texts, with a two-factor code required. One test follows
 * both codes up to `confirm` and then reopens the sheet, and the other follows the countdown up to
 * `resend`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import type { AppStore } from '@/stores/app_store';
import { StoresProvider } from '@/stores/context';
import { UtilsStore } from '@/stores/utils_store';
import { pressAlertButton } from '../../../../../test/press_alert';
import { PhoneCodeSheet } from './phone_code_sheet';

/**
 * Both mocks are shared and aren't cleared in this file, so a new test that counts calls has to
 * allow for earlier ones.
 */
const confirm = jest.fn();
const resend = jest.fn();

const sheet = (isVisible: boolean, resendFrom = 0) => (
  <StoresProvider appStore={{ utilsStore: new UtilsStore() } as AppStore}>
    <PhoneCodeSheet
      isVisible={isVisible}
      hide={jest.fn()}
      confirm={confirm}
      is2FARequired
      resendFrom={resendFrom}
      resend={resend}
    />
  </StoresProvider>
);
const type = (code: string) => fireEvent.changeText(screen.getByLabelText('Code'), code);
const next = () => fireEvent.press(screen.getByText('Continue'));

test('submits two codes together: the one from the text message and the two-factor code', () => {
  render(sheet(true));
  type('12345');
  // Five digits are too few, so this press must do nothing. If it were accepted, 12345 would be
  // stored as the phone code and reach `confirm` below.
  next();
  type('123456');
  next();
  screen.getByText('2-Factor Authentication');
  expect(screen.queryByText('Resend')).toBeNull();
  expect(confirm).not.toHaveBeenCalled();
  type('654321');
  next();
  expect(confirm.mock.calls).toEqual([['123456', '654321']]);

  // When the sheet opens again, its field is empty.
  screen.rerender(sheet(false));
  screen.rerender(sheet(true));
  // The first title shows that the stored phone code is gone too, not just the text in the field.
  screen.getByText('Verification code');
  expect(screen.getByLabelText('Code').props.value).toBe('');
});

test('lets the user request a new phone code after a minute, but asks for confirmation first', () => {
  // Has to come before the start time is calculated, because the fake timers also replace `Date`.
  // The clock then moves together with the timers: after 59 of 60 seconds, one second is left.
  jest.useFakeTimers();
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
  render(sheet(true, Date.now() + 60_000));
  screen.getByText('Resend (60)');
  act(() => jest.advanceTimersByTime(59_000));
  fireEvent.press(screen.getByText('Resend (1)'));
  expect(alert).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(1000));
  fireEvent.press(screen.getByText('Resend'));
  const [, , buttons] = alert.mock.lastCall ?? [];
  expect(resend).not.toHaveBeenCalled();
  // The second button of the alert is the one that confirms. Opening the alert alone must not send
  // anything.
  pressAlertButton(buttons?.[1]);
  expect(resend).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
