/*
 * Opens the sheet of a withdrawal by pressing its row, then checks when and how it can be
 * cancelled.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { WithdrawItem } from './withdraw_item';

/**
 * JavaScript prints a fee this small as "1e-7", so the row has to format it to show plain
 * decimals.
 */
const ticket = {
  date: Date.UTC(2027, 0, 15, 12),
  status: 'Confirm Email',
  address: 'ana.near',
  fee: 0.0000001,
  ticketId: 4711,
  name: 'NEAR',
  productDecimals: 8,
  quantity: 1234.5,
  requestCode: 'code',
};

test('cancels a withdrawal that awaits confirmation by email, and closes its sheet', () => {
  // Fake timers let the test run through the closing of the sheet without waiting.
  jest.useFakeTimers();
  const remove = jest.fn();
  render(<WithdrawItem {...ticket} possibilityRemove removeWithdrawTicket={remove} />);
  expect(screen.getByText('0.0000001 NEAR')).toBeTruthy();
  fireEvent.press(screen.getByText('1,234.5 NEAR'));
  expect(screen.getByText('ana.near')).toBeTruthy();

  fireEvent.press(screen.getByText('Cancel Withdrawal'));
  // The caller receives the request code, not the ticket id.
  expect(remove.mock.calls).toEqual([['code']]);
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('Withdraw information')).toBeNull();
});

test('offers no cancellation for a withdrawal that is no longer pending', () => {
  render(<WithdrawItem {...ticket} possibilityRemove={false} removeWithdrawTicket={jest.fn()} />);
  fireEvent.press(screen.getByText('1,234.5 NEAR'));
  // The sheet is open here, so only the button is missing.
  expect(screen.queryByText('Cancel Withdrawal')).toBeNull();
});
