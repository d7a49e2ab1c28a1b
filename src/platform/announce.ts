import { AccessibilityInfo } from 'react-native';

/** What appears within this time appears at once. */
const MOMENT_MS = 100;

let lastAt = 0;

/**
 * Has a screen reader say what has just appeared, once it has ended what it is saying. Of several texts that appear at
 * once, such as all errors of a form, only the first is said.
 */
export function announce(text: string) {
  const now = Date.now();
  const isFirst = now - lastAt > MOMENT_MS;
  lastAt = now;
  if (isFirst) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}
