/*
 * Sends five texts to one field whose value stays empty and expects onChangeText to receive just
 * the two codes, so a rejected text must cause no call.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { CodeField } from './code_field';

test('accepts pasted text only if it contains exactly one six-digit code', () => {
  const take = jest.fn();
  render(<CodeField value="" onChangeText={take} />);
  const texts = ['123 456 ', 'Your code is 234567.', '1234567', 'Call 416 555 0134', '345678 or 456789'];
  for (const text of texts) fireEvent.changeText(screen.getByLabelText('Code'), text);
  expect(take.mock.calls).toEqual([['123456'], ['234567']]);
});
