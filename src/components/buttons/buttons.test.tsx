/*
 * Tests how buttons handle repeated presses and how tabs report a change, by pressing them as a
 * user would and recording the callbacks.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { phrase } from '@/translations';
import { BaseButton } from './base_button';
import { TabSwitch } from './tab_switch';

jest.useFakeTimers(); // Fake timers are required because pressing a button starts a fading animation.

test('a button runs its action only once on a double tap, and can run it again after a failure', async () => {
  let fail = (_: Error) => {};
  // Each call stores its own `reject` in `fail`. The `catch` turns the rejection into a normal
  // end, so the button gets a promise that settles without an error.
  const send = jest.fn(() => new Promise((_, reject) => (fail = reject)).catch(() => undefined));
  render(<BaseButton onPress={send} text="common:send" />);
  const press = () => fireEvent.press(screen.getByRole('button', { name: 'Send' }));
  press();
  press();
  expect(send).toHaveBeenCalledTimes(1);
  // The asynchronous `act` lets the promise settle, and the button unlock, before the next press.
  await act(async () => fail(new Error('refused')));
  press();
  expect(send).toHaveBeenCalledTimes(2);
});

test('a tab switch calls the callback of a tab only when this tab becomes active', () => {
  const chosen: string[] = [];
  const view = (focusRight: boolean) => (
    <TabSwitch
      focusRight={focusRight}
      onSetLeftValue={() => chosen.push('buy')}
      onSetRightValue={() => chosen.push('sell')}
      titleLeft={phrase('Buy')}
      titleRight={phrase('Sell')}
    />
  );
  // `focusRight` being true makes the left tab, Buy, active, so pressing Buy changes nothing.
  render(view(true));
  fireEvent.press(screen.getByRole('tab', { name: 'Buy' }));
  expect(chosen).toEqual([]);
  fireEvent.press(screen.getByRole('tab', { name: 'Sell' }));
  expect(screen.getByRole('tab', { name: 'Sell', selected: true })).toBeTruthy();
  // Sell is already active through the press, so this adds no second `sell`.
  screen.rerender(view(false));
  expect(chosen).toEqual(['sell']);
  screen.rerender(view(true));
  expect(chosen).toEqual(['sell', 'buy']);
});
