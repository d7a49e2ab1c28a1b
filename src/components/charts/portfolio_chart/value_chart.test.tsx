import { fireEvent, render, screen } from '@testing-library/react-native';
import { ValueChart } from './value_chart';

const DAY = [
  [1, 10],
  [2, 20],
] as const;

test('a chart stays as it is while its tab is hidden, and so measures nothing', () => {
  render(<ValueChart data={[DAY]} labels={['24H']} />);
  const measure = (height: number) =>
    fireEvent(screen.root, 'layout', { nativeEvent: { layout: { x: 0, y: 0, width: 375, height } } });
  const full = screen.toJSON();
  measure(160);
  const lower = screen.toJSON();
  expect(lower).not.toEqual(full);
  measure(0);
  expect(screen.toJSON()).toEqual(lower);
});
