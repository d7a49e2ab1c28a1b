/**
 * Returns true while an input or a textarea has the focus, and false if no element is active.
 */
export const hasFocusedField = (): boolean => Boolean(document.activeElement?.matches('input, textarea'));
