/**
 * Browsers get no keyboard bar. A hidden bar would lie below the bottom edge of the window, so the browser could scroll
 * the whole app when a field receives focus.
 */
export const KeyboardBar = () => null;
