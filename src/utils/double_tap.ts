/**
 * Longest time between the two taps of a double tap, in ms. A button that has just appeared must ignore taps for this
 * time.
 */
export const DOUBLE_TAP_MS = 300;
