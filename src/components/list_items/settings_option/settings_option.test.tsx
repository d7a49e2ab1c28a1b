/*
 * Renders settings rows without onPress, which gives them a switch, and presses it to see what is
 * reported and shown.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SettingsOption } from './settings_option';

const toggle = () => fireEvent.press(screen.getByRole('switch'));
/**
 * Looks the switch up anew at each call, so it reads the state after the latest render.
 */
const isOn = () =>
  screen.getByRole('switch').props['aria-checked'] ??
  screen.getByRole('switch').props.accessibilityState?.checked;

test('a switch decides by itself, unless its owner does', () => {
  const own = jest.fn();
  const { unmount } = render(
    <SettingsOption defaultValueSwitcher onSwitch={own} textKey="settings:alerts" />,
  );
  toggle();
  toggle();
  expect(own.mock.calls).toEqual([[false], [true]]);
  // Removes the first row, because getByRole fails when it finds two switches.
  unmount();

  const asked = jest.fn();
  render(<SettingsOption onSwitch={asked} textKey="settings:alerts" valueSwitch />);
  toggle();
  expect(asked).toHaveBeenCalledTimes(1);
  expect(isOn()).toBe(true);
});

test('a disabled switch stays as it is', () => {
  const onSwitch = jest.fn();
  render(<SettingsOption disabled onSwitch={onSwitch} textKey="settings:alerts" />);
  toggle();
  expect(onSwitch).not.toHaveBeenCalled();
  // Also requires that the disabled state is exposed to accessibility tools.
  screen.getByRole('switch', { disabled: true });
});
