/*
 * Checks that `DateField` keeps the picker's props stable on Android and still calls the newest
 * `onChange`. The picker is mocked with a component that renders nothing, so the test reads its
 * props and calls its handlers directly.
 */
import DateTimePicker from '@react-native-community/datetimepicker';
import { render, screen } from '@testing-library/react-native';
import { DateField } from './date_field';
import { platformOS } from './os';

jest.mock('@react-native-community/datetimepicker', () => ({ __esModule: true, default: () => null }));

test("passes the selected date to the latest callback if the page renders again while Android's date dialog is open", () => {
  jest.replaceProperty(platformOS, 'isAndroid', true);
  const chosen: string[] = [];
  // Each call creates a new date and a new callback, so props that were merely passed through
  // would fail the `toBe` checks.
  const draw = (render: string) => (
    <DateField mode="time" label="Time" value={new Date()} onChange={() => chosen.push(render)} />
  );
  render(draw('first'));
  const dialog = () => screen.UNSAFE_getByType(DateTimePicker).props;
  const opened = dialog();
  screen.rerender(draw('second'));
  // If `value`, `onValueChange` or `onDismiss` changed, Android's date dialog would reopen and lose the selected date.
  for (const name of ['value', 'onValueChange', 'onDismiss']) expect(dialog()[name]).toBe(opened[name]);
  // Calls the handler from the first render, as a dialog that is still open would.
  opened.onValueChange({}, new Date());
  expect(chosen).toEqual(['second']);
});
