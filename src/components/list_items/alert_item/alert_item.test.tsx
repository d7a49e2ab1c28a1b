/*
 * Renders one inactive alert and checks that a press on its text is ignored, while its remove
 * button still works and reports the alert's id.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { AlertItem } from './alert_item';

test('an inactive price alert can be removed but not edited', () => {
  const open = jest.fn();
  const remove = jest.fn();
  render(
    <AlertItem
      abbreviation="BTCCAD"
      active={false}
      conditionType="PRICE_LESS_THAN"
      date={new Date(Date.now() + 20_000).toISOString()}
      id="7"
      onPress={open}
      remove={remove}
      textKey="alerts:price_less_than"
      value={50000}
    />,
  );
  // The text lies inside the disabled row, so this press must not reach `open`.
  fireEvent.press(screen.getByText('Price less than $50,000.00'));
  fireEvent.press(screen.getByLabelText('Remove the alert for BTCCAD'));
  expect(open).not.toHaveBeenCalled();
  expect(remove).toHaveBeenCalledWith('7');
  // A creation time in the future is shown as the current time.
  expect(screen.getByText(/CREATED A FEW SECONDS AGO/)).toBeTruthy();
});
