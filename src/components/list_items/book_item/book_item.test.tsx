/*
 * Tests presses on an order book row whose price changes through shared values, without new props.
 * `showRow` mounts an empty row and returns the means to press it and to set its price.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BookItem } from './book_item';
import type { BookRowValues } from './book_row';

/** Shows an empty row of the order book. */
function showRow() {
  const press = jest.fn();
  let row: BookRowValues | undefined;
  render(
    <BookItem
      onPress={press}
      setSharedValue={(values) => {
        // Kept so that `setPrice` can later change the price as the order book would.
        row = values;
      }}
    />,
  );
  // An empty row is hidden from screen readers, and the query would skip it without this option.
  const button = screen.getByRole('button', { includeHiddenElements: true });
  return { press, button, setPrice: (price: string) => act(() => row?.price.set(price)) };
}

test('a row of the order book can be pressed only while it has a price', () => {
  const { press, button, setPrice } = showRow();
  fireEvent.press(button);
  expect(press).not.toHaveBeenCalled();
  setPrice('1,234.50');
  fireEvent.press(button);
  expect(press).toHaveBeenCalledTimes(1);
});

test('a press uses the price that the user has touched, even if the order book updates before the finger is lifted', () => {
  const { press, button, setPrice } = showRow();
  setPrice('1,234.50');
  // Stores "1,234.50" as the touched price, which then takes precedence over "1,190.00".
  fireEvent(button, 'pressIn');
  setPrice('1,190.00');
  fireEvent.press(button);
  expect(press).toHaveBeenCalledWith('1,234.50');
});
