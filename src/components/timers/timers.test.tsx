import { act, render, screen } from '@testing-library/react-native';
import { ConvertTimer } from './convert_timer';
import { formatCountdown } from './countdown_text';
import { Timer } from './timer';

beforeEach(() => jest.useFakeTimers({ now: new Date('2030-01-01T00:00:00Z') }));
afterEach(() => jest.useRealTimers());

const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

/** Simulates a sleeping phone: the clock advances, but timers don't run. */
const sleep = (seconds: number) => jest.setSystemTime(Date.now() + seconds * 1000);

test.each([
  [3909.7, '01:05:09'],
  [30 * 3600, '30:00:00'],
  [-5, '00:00:00'],
])('formats %d seconds as %s', (seconds, text) => {
  expect(formatCountdown(seconds)).toBe(text);
});

test('the countdown of a stake ends once, even if the phone has slept', () => {
  const end = jest.fn();
  render(<Timer cancellationDeadline={1} onTimerEnd={end} startDate="2030-01-01T00:00:00Z" />);
  wait(1);
  expect(screen.getByText('00:59:59')).toBeTruthy();
  sleep(3598);
  wait(1);
  expect(screen.getByText('00:00:00')).toBeTruthy();
  expect(end).not.toHaveBeenCalled();
  wait(5);
  expect(end).toHaveBeenCalledTimes(1);
});

test('a quote expires after ten seconds, even if the phone has slept', () => {
  const end = jest.fn();
  render(<ConvertTimer finalAction={end} />);
  expect(screen.getByText('00:10')).toBeTruthy();
  wait(9);
  expect(screen.getByText('00:01')).toBeTruthy();
  expect(end).not.toHaveBeenCalled();
  wait(5);
  expect(screen.getByText('00:00')).toBeTruthy();
  expect(end).toHaveBeenCalledTimes(1);

  render(<ConvertTimer finalAction={end} />);
  sleep(60);
  wait(1);
  expect(end).toHaveBeenCalledTimes(2);
});

test('a stopped countdown keeps showing the same time and never reports that the quote has expired', () => {
  const end = jest.fn();
  const { rerender } = render(<ConvertTimer finalAction={end} />);
  wait(3);
  rerender(<ConvertTimer finalAction={end} isStopped />);
  wait(20);
  expect(screen.getByText('00:07')).toBeTruthy();
  rerender(<ConvertTimer finalAction={end} isOver />);
  wait(20);
  expect(screen.getByText('00:00')).toBeTruthy();
  expect(end).not.toHaveBeenCalled();
});
