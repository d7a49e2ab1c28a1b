import type { TextInput, TextInputChangeEvent } from 'react-native';

/** Both systems send the selection with a change event, but the library's types lack it. */
type CaretEvent = { selection?: { end: number } };

/**
 * Returns the caret's position after a change event, and a function that moves the caret once the field shows another
 * text.
 */
export function getCaret({ currentTarget, nativeEvent }: TextInputChangeEvent) {
  const field = currentTarget as unknown as TextInput;
  return { at: (nativeEvent as CaretEvent).selection?.end, move: (at: number) => field.setSelection(at, at) };
}
