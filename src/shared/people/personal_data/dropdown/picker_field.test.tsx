/*
 * Checks on both platforms that PickerField reports a value only when it differs from the current
 * one. Each case first confirms the current value and then picks Carpenter in the same rendered
 * field.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { platformOS } from '@/platform/os';
import { PickerField } from './picker_field';

const JOBS = [
  { label: 'Carpenter', value: 'CARPENTER' },
  { label: 'Roofer', value: 'ROOFER' },
];

// The two kinds of value are dropped for different reasons: ROOFER is found in the list but equals
// `chosen`, while BRICK_MASON matches no entry of JOBS.
test.each([
  ['an iPhone', true, 'Roofer', 'ROOFER'],
  ['an iPhone, even if the list no longer contains the value', true, 'Mason', 'BRICK_MASON'],
  ['Android', false, 'Roofer', 'ROOFER'],
  ['Android, even if the list no longer contains the value', false, 'Mason', 'BRICK_MASON'],
])('reports no change when the user confirms the current value on %s', (_, isIOS, value, chosen) => {
  jest.replaceProperty(platformOS, 'isIOS', isIOS);
  const onChoose = jest.fn();
  render(
    <PickerField
      label="verify_identity:job_title"
      value={value}
      chosen={chosen}
      items={JOBS}
      onChoose={onChoose}
    />,
  );
  const open = () => fireEvent.press(screen.getByRole('button', { name: 'Job title' }));

  open();
  fireEvent.press(isIOS ? screen.getByText('Confirm') : screen.getByRole('radio', { checked: true }));
  expect(onChoose).not.toHaveBeenCalled();

  open();
  if (isIOS) {
    fireEvent(screen.UNSAFE_getByProps({ selectedValue: chosen }), 'valueChange', 'CARPENTER', 0);
    fireEvent.press(screen.getByText('Confirm'));
  } else fireEvent.press(screen.getByRole('radio', { name: 'Carpenter' }));
  // The whole list of calls is compared, so a late report from the first round would fail here
  // too.
  expect(onChoose.mock.calls).toEqual([['CARPENTER']]);
});
