import type { GestureResponderEvent, HostInstance } from 'react-native';

/** If a sheet opens within this time in ms after a button was pressed, the button counts as its opener. */
const OPENS_MS = 2000;

let pressed: HostInstance | null = null;
let pressedAt = 0;

/** Remembers the pressed button. If it opens a sheet, screen readers return to the button when the sheet closes. */
function rememberOpener(event?: GestureResponderEvent) {
  pressed = event?.currentTarget ?? null;
  pressedAt = Date.now();
}

/** Returns the button that was pressed in the last two seconds, if any. */
export const getLatestOpener = () => (Date.now() - pressedAt < OPENS_MS ? pressed : null);

/**
 * Wraps the press handler of a button that opens a sheet. Screen readers return to the button when the sheet closes.
 */
export const withOpener = (onPress?: () => unknown) =>
  onPress &&
  ((event?: GestureResponderEvent) => {
    rememberOpener(event);
    onPress();
  });
