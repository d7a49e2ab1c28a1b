import type { TextInput, TextInputChangeEvent } from 'react-native';

/** The types don't know yet that both systems tell it. */
type Told = { selection?: { end: number } };

/** Where a change of a field left its caret, and how to move it once the field shows another text. */
export function caretOf({ currentTarget, nativeEvent }: TextInputChangeEvent) {
  const field = currentTarget as unknown as TextInput;
  return { at: (nativeEvent as Told).selection?.end, move: (at: number) => field.setSelection(at, at) };
}
