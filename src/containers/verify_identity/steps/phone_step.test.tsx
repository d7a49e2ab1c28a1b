/*
 * Checks what PhoneStep shows on its first render, before the field has been focused or left.
 */
import { render, screen } from '@testing-library/react-native';
import { PhoneStep } from './phone_step';

test.each([
  ['empty field', '', false],
  ['invalid number from an earlier visit', '416 555', true],
])(
  'opens the phone step with an error only if the field already contains an invalid phone number: %s',
  (_, phoneDigits, isWrong) => {
    render(<PhoneStep areaCode="+1" phoneDigits={phoneDigits} change={jest.fn()} />);
    // Either message counts as an error, so the empty field must not show the "required" text
    // either.
    expect(screen.queryByText(/^(Invalid phone number|This field is required)$/) !== null).toBe(isWrong);
  },
);
