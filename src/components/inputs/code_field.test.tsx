import { fireEvent, render, screen } from '@testing-library/react-native';
import { CodeField } from './code_field';

test('a code can be pasted with a blank, and is never cut', () => {
  const take = jest.fn();
  render(<CodeField value="" onChangeText={take} />);
  for (const text of ['123 456 ', '1234567']) fireEvent.changeText(screen.getByLabelText('Code'), text);
  expect(take.mock.calls).toEqual([['123456']]);
});
