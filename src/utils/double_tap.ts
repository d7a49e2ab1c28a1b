/** The second tap of a double tap comes within it, and lands on whatever has taken the place of the first one's. */
export const DOUBLE_TAP_MS = 300;
