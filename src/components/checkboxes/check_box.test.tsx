import { fireEvent, render, screen } from '@testing-library/react-native';
import { CheckBox } from './check_box';

test('pressing the label toggles the checkbox', () => {
  const onPress = jest.fn();
  render(<CheckBox text="common:continue" isChecked={false} onPress={onPress} />);
  // Screen readers read the label as the name of the checkbox. The text itself is hidden from them, because they would
  // otherwise read it twice.
  screen.getByRole('checkbox', { name: 'Continue' });
  expect(screen.queryByText('Continue')).toBeNull();
  fireEvent.press(screen.getByText('Continue', { includeHiddenElements: true }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
