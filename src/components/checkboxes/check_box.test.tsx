import { fireEvent, render, screen } from '@testing-library/react-native';
import { CheckBox } from './check_box';

test('a checkbox can be toggled by its label, which screen readers read only once', () => {
  const onPress = jest.fn();
  render(<CheckBox text="common:continue" isChecked={false} onPress={onPress} />);
  screen.getByRole('checkbox', { name: 'Continue' });
  expect(screen.queryByText('Continue')).toBeNull();
  fireEvent.press(screen.getByText('Continue', { includeHiddenElements: true }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
