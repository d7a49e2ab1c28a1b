/*
 * Follows a `CopyField` from the press through the confirmation and back to the button, with a
 * mocked clipboard and fake timers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';
import { phrase } from '@/translations';
import { CopyField } from './copy_field';

jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn(async () => true) }));

test('the copy button copies the whole value and shows "Copied" for a second', async () => {
  jest.useFakeTimers();
  render(<CopyField label={phrase('Address')} placeholder="bc1..mdq" value="bc1qar0mdq" />);
  expect(screen.getByText('bc1..mdq')).toBeTruthy();
  // The asynchronous `act` lets the clipboard promise settle, because the confirmation appears
  // only after a successful copy.
  await act(async () => fireEvent.press(screen.getByLabelText('Copy')));
  expect(setStringAsync).toHaveBeenCalledWith('bc1qar0mdq');
  expect(screen.queryByLabelText('Copy')).toBeNull();
  expect(screen.getByText('Copied')).toBeTruthy();
  // Skips the second instead of waiting for it.
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByLabelText('Copy')).toBeTruthy();
});
