import { fireEvent, render, screen } from '@testing-library/react-native';
import { ValueChart } from './value_chart';

const DAY = [
  [1, 10],
  [2, 20],
] as const;

test('the chart keeps its size while its tab is hidden', () => {
  render(<ValueChart data={[DAY]} labels={['24H']} />);
  const measure = (height: number) =>
    fireEvent(screen.root, 'layout', { nativeEvent: { layout: { x: 0, y: 0, width: 375, height } } });
  const full = screen.toJSON();
  measure(160);
  const lower = screen.toJSON();
  expect(lower).not.toEqual(full);
  // A hidden tab reports a height of 0.
  measure(0);
  expect(screen.toJSON()).toEqual(lower);
});
