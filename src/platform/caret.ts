import type { TextInput, TextInputChangeEvent, TextInputSelectionChangeEvent } from 'react-native';

/** Change event of a text field. Both iOS and Android include the selection, but React Native's types lack it. */
type CaretEvent = { selection?: { end: number } };

/**
 * `at` is the caret's position after a change event. `move` moves the caret. Call `move` only when the field already
 * shows the new text.
 */
export function getCaret({ currentTarget, nativeEvent }: TextInputChangeEvent) {
  const field = currentTarget as unknown as TextInput;
  return { at: (nativeEvent as CaretEvent).selection?.end, move: (at: number) => field.setSelection(at, at) };
}

/** Returns the selected part of a text field, and a function that selects a different part. */
export function getSelection({ currentTarget, nativeEvent }: TextInputSelectionChangeEvent) {
  const field = currentTarget as unknown as TextInput;
  return { ...nativeEvent.selection, select: (start: number, end: number) => field.setSelection(start, end) };
}
