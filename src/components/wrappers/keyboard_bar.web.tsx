/**
 * Browsers get no keyboard bar. It would stay below the window's edge, and the window would scroll when a field gets
 * the focus.
 */
export const KeyboardBar = () => null;
