import { AccessibilityInfo } from 'react-native';

/** Texts that appear within this time, in ms, count as simultaneous. */
const MOMENT_MS = 100;

let lastAt = 0;

/**
 * Announces a text to screen readers after they finish their current sentence. If several texts appear at once, such as
 * all errors of a form, only the first is announced.
 */
export function announce(text: string) {
  const now = Date.now();
  const isFirst = now - lastAt > MOMENT_MS;
  lastAt = now;
  if (isFirst) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}
