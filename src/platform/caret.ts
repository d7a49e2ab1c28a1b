import type { TextInput, TextInputChangeEvent } from 'react-native';

/** Change event of a text field. Both iOS and Android include the selection, but React Native's types lack it. */
type CaretEvent = { selection?: { end: number } };

/**
 * Returns the caret's position after a change event (`at`), and a function that moves the caret (`move`). If the app
 * replaces the typed text, call `move` only after the field shows the replacement.
 */
export function getCaret({ currentTarget, nativeEvent }: TextInputChangeEvent) {
  const field = currentTarget as unknown as TextInput;
  return { at: (nativeEvent as CaretEvent).selection?.end, move: (at: number) => field.setSelection(at, at) };
}
