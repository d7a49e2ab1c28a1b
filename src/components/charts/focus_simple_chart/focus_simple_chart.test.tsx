import { fireEvent, render, screen } from '@testing-library/react-native';
import type { Series } from '../range_chart/graph';
import { readoutDecimals } from './focus_rules';
import { FocusSimpleChart } from './focus_simple_chart';

const series = (...values: number[]): Series => values.map((value, i) => [i, value]);
const LOOK = { width: 300, height: 190, color: '#41a0e5', priceIncrement: 0.01 };

const selected = () => screen.getByRole('tab', { selected: true }).props.accessibilityLabel;

test('selects a time range that has useful data, preferably the one that the user chose', () => {
  const show = (data: Series[]) => <FocusSimpleChart {...LOOK} data={data} />;
  const rising = series(1, 2);

  const { rerender } = render(show([rising, rising, rising, rising, []]));
  expect(selected()).toBe('1W');
  rerender(show([rising, rising, series(0, 5), rising, rising]));
  expect(selected()).toBe('1D');
  rerender(show([rising, series(3, 3)]));
  expect(selected()).toBe('1H');

  rerender(show([rising, rising, rising, rising, []]));
  fireEvent.press(screen.getByRole('tab', { name: '1Y' }));
  expect(selected()).toBe('1W');
  fireEvent.press(screen.getByRole('tab', { name: '1M' }));
  expect(selected()).toBe('1M');
  rerender(show([rising, rising, rising, series(3, 4), rising]));
  expect(selected()).toBe('1M');
  rerender(show([rising, rising, rising, [], rising]));
  expect(selected()).toBe('1W');
});

test('calculates the axis labels from the latest 50 points', () => {
  const week = series(1000, ...Array.from({ length: 49 }, () => 10), 20);
  render(<FocusSimpleChart {...LOOK} data={[[], [], week]} />);
  // The axis labels are hidden from screen readers.
  screen.getByText('19.00', { includeHiddenElements: true });
});

test.each([
  [0.01, false, 2],
  [0.00000001, false, 8],
  [0.25, false, 1],
  [1, false, 0],
  [0.00000001, true, 3],
  [0.01, true, 2],
  [5, true, 0],
])(
  'a price increment of %p (fiat currency: %p) results in prices with %p decimals',
  (increment, isFiat, decimals) => {
    expect(readoutDecimals(increment, isFiat)).toBe(decimals);
  },
);
