import DateTimePicker from '@react-native-community/datetimepicker';
import { render, screen } from '@testing-library/react-native';
import { DateField } from './date_field';
import { platformOS } from './os';

jest.mock('@react-native-community/datetimepicker', () => ({ __esModule: true, default: () => null }));

test("when the page renders again, keeps the props of Android's open date dialog, but calls the page's latest callback", () => {
  jest.replaceProperty(platformOS, 'isAndroid', true);
  const chosen: string[] = [];
  const draw = (render: string) => (
    <DateField mode="time" label="Time" value={new Date()} onChange={() => chosen.push(render)} />
  );
  render(draw('first'));
  const dialog = () => screen.UNSAFE_getByType(DateTimePicker).props;
  const opened = dialog();
  screen.rerender(draw('second'));
  for (const name of ['value', 'onValueChange', 'onDismiss']) expect(dialog()[name]).toBe(opened[name]);
  opened.onValueChange({}, new Date());
  expect(chosen).toEqual(['second']);
});
