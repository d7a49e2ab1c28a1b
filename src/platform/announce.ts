import { AccessibilityInfo } from 'react-native';

/** Messages that appear within this time of each other, in ms, count as simultaneous. */
const MOMENT_MS = 100;

let lastAt = 0;

/**
 * Makes the screen reader announce a message after its current sentence. If several messages appear at once, such as
 * all errors of a form, only the first one is announced.
 */
export function announce(text: string) {
  const now = Date.now();
  const isFirst = now - lastAt > MOMENT_MS;
  lastAt = now;
  if (isFirst) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}
