/*
 * Checks the switch of a settings row through its accessibility role: who owns its state, and what
 * disabling does.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SettingsOption } from './settings_option';

const toggle = () => fireEvent.press(screen.getByRole('switch'));
/**
 * Reads the checked state from whichever of the two props the rendered switch carries.
 */
const isOn = () =>
  screen.getByRole('switch').props['aria-checked'] ??
  screen.getByRole('switch').props.accessibilityState?.checked;

test('a switch changes its own state when pressed, unless the caller controls the state', () => {
  const own = jest.fn();
  const { unmount } = render(
    <SettingsOption defaultValueSwitcher onSwitch={own} textKey="settings:alerts" />,
  );
  // The switch starts on, so two presses report false and then true.
  toggle();
  toggle();
  expect(own.mock.calls).toEqual([[false], [true]]);
  unmount();

  const request = jest.fn();
  render(<SettingsOption onSwitch={request} textKey="settings:alerts" valueSwitch />);
  toggle();
  expect(request).toHaveBeenCalledTimes(1);
  // The press was reported, but valueSwitch is still true, so the switch must still show on.
  expect(isOn()).toBe(true);
});

test('a disabled switch ignores presses', () => {
  const onSwitch = jest.fn();
  render(<SettingsOption disabled onSwitch={onSwitch} textKey="settings:alerts" />);
  toggle();
  expect(onSwitch).not.toHaveBeenCalled();
  screen.getByRole('switch', { disabled: true });
});
