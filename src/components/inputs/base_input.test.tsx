/*
 * Tests `BaseInput` from the outside: they change text, press or focus, then read the props and
 * texts on the screen. Most go through a stateful wrapper that feeds each reported value back into
 * the field, as a form would.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { phrase } from '@/translations';
import { BaseInput } from './base_input';

jest.useFakeTimers(); // Fake timers are required because pressing a button starts a fading animation.

/**
 * `value` is just the starting text, because the state is passed after the spread props. The
 * second input has no comma formatting, so it reveals the plain value that the first one reported.
 */
function Field(props: Partial<React.ComponentProps<typeof BaseInput>>) {
  const [value, setValue] = useState(props.value ?? '');
  return (
    <>
      <BaseInput label={phrase('Amount')} placeholder="" {...props} onChangeText={setValue} value={value} />
      <BaseInput label={phrase('Handed on')} placeholder="" value={value} />
    </>
  );
}

const field = (name: string) => screen.getByLabelText(name);

test('shows an amount with commas, but reports it to the form without commas', () => {
  render(<Field addCommasToValue maxLength={10} value="1234.5" />);
  expect(field('Amount')).toHaveProp('value', '1,234.5');
  fireEvent.changeText(field('Amount'), '1,234.55');
  expect(field('Handed on')).toHaveProp('value', '1234.55');
  fireEvent.changeText(field('Amount'), '12,345.');
  expect(field('Amount')).toHaveProp('value', '12,345.');
  // Ten digits fit `maxLength` exactly, although the commas make the shown text 13 characters
  // long. The eleventh digit must not get in.
  for (const text of ['1234567890', '12345678901']) fireEvent.changeText(field('Amount'), text);
  expect(field('Amount')).toHaveProp('value', '1,234,567,890');
});

test('accepts fast key presses that arrive before the field has updated the commas of its amount', () => {
  render(<Field addCommasToValue value="1234" />);
  // Each text still has the comma of "1,234", with the new keys added at its end. The comma typed
  // after the 6 counts as a decimal point.
  for (const text of ['1,2345', '1,23456', '1,23456,', '1,23456,7'])
    fireEvent.changeText(field('Amount'), text);
  expect(field('Amount')).toHaveProp('value', '123,456.7');
});

test('removes one digit if the app has changed the amount while the user was pressing backspace', () => {
  const onChangeText = jest.fn();
  const amountField = (value: string) => (
    <BaseInput
      label={phrase('Amount')}
      placeholder=""
      addCommasToValue
      value={value}
      onChangeText={onChangeText}
    />
  );
  render(amountField('12840'));
  screen.rerender(amountField('13105'));
  // The field now shows "13,105", but this is "12,840" minus its last digit. It must be read
  // against the earlier text, giving 1284 rather than 12.84.
  fireEvent.changeText(field('Amount'), '12,84');
  expect(onChangeText).toHaveBeenLastCalledWith('1284');
});

test('the eye button of a password field appears once the field has text, and shows or hides the password', () => {
  render(<Field secureTextEntry />);
  const press = () => fireEvent.press(screen.getByRole('button'));
  // The field is still empty, so the eye button is disabled and this press must change nothing.
  press();
  expect(field('Amount')).toHaveProp('secureTextEntry', true);
  fireEvent.changeText(field('Amount'), 'secret');
  press();
  expect(field('Amount')).toHaveProp('secureTextEntry', false);
  press();
  expect(field('Amount')).toHaveProp('secureTextEntry', true);
});

test('with `isHintHidden`, shows the hint only while the field has focus', () => {
  render(<Field hintMessage={phrase('A hint')} isHintHidden />);
  expect(screen.queryByText('A hint')).toBeNull();
  fireEvent(field('Amount'), 'focus');
  expect(screen.getByText('A hint')).toBeTruthy();
  // An error replaces the hint.
  screen.rerender(<Field errorMessage={phrase('Wrong')} hintMessage={phrase('A hint')} />);
  // The new props omit `isHintHidden`, so it is the error that removes the hint.
  expect(screen.getByText('Wrong')).toBeTruthy();
  expect(screen.queryByText('A hint')).toBeNull();
});

test('announces an error once to screen readers, with the name of its field', () => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  render(<Field errorMessage={phrase('Wrong')} />);
  fireEvent.changeText(field('Amount'), '12');
  // Typing renders the field again with the same error, which must not cause a second
  // announcement.
  expect(say.mock.calls.map(([text]) => text)).toEqual(['Amount: Wrong']);
});
