import type { GestureResponderEvent, HostInstance } from 'react-native';

/** What comes within this time after a press was opened by it. */
const OPENS_MS = 2000;

let pressed: HostInstance | null = null;
let pressedAt = 0;

/** For all that opens sheets: a screen reader goes back there when they close. */
export function rememberOpener(event?: GestureResponderEvent) {
  pressed = event?.currentTarget ?? null;
  pressedAt = Date.now();
}

/** The button that was pressed a moment ago. */
export const latestOpener = () => (Date.now() - pressedAt < OPENS_MS ? pressed : null);

/** A press handler that remembers its button. */
export const opening = (onPress?: () => unknown) =>
  onPress &&
  ((event?: GestureResponderEvent) => {
    rememberOpener(event);
    onPress();
  });
