import { render, screen } from '@testing-library/react-native';
import { PhoneStep } from './phone_step';

test.each([
  ['a number to come is not judged', '', false],
  ['a wrong one that was left on the way back is still called wrong', '416 555', true],
])('%s', (_, phoneDigits, isWrong) => {
  render(<PhoneStep areaCode="+1" phoneDigits={phoneDigits} change={jest.fn()} />);
  expect(screen.queryByText(/^(Invalid phone number|This field is required)$/) !== null).toBe(isWrong);
});
