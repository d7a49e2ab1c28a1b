/** Longest time between the two taps of a double tap. The second one may hit a button that has just appeared. */
export const DOUBLE_TAP_MS = 300;
