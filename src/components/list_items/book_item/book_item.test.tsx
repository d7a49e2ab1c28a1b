import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BookItem } from './book_item';
import type { BookRowValues } from './book_row';

test('a row of the order book can be pressed only while it has a price', () => {
  const press = jest.fn();
  let row: BookRowValues | undefined;
  render(
    <BookItem
      onPress={press}
      setSharedValue={(values) => {
        row = values;
      }}
    />,
  );
  const tap = () => fireEvent.press(screen.getByRole('button', { includeHiddenElements: true }));
  tap();
  expect(press).not.toHaveBeenCalled();
  act(() => row?.price.set('1,234.50'));
  tap();
  expect(press).toHaveBeenCalledTimes(1);
});

test('a press uses the price that the user has touched, even if the order book updates before the finger is lifted', () => {
  const press = jest.fn();
  let row: BookRowValues | undefined;
  render(
    <BookItem
      onPress={press}
      setSharedValue={(values) => {
        row = values;
      }}
    />,
  );
  act(() => row?.price.set('1,234.50'));
  const button = screen.getByRole('button', { includeHiddenElements: true });
  fireEvent(button, 'pressIn');
  act(() => row?.price.set('1,190.00'));
  fireEvent.press(button);
  expect(press).toHaveBeenCalledWith('1,234.50');
});
