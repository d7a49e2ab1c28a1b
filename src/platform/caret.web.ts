/*
 * Reads and moves the caret through the DOM, because in browsers the event's `currentTarget` is
 * the HTML element.
 */
import type { TextInputChangeEvent, TextInputSelectionChangeEvent } from 'react-native';

export function getCaret({ currentTarget }: TextInputChangeEvent) {
  const field = currentTarget as unknown as HTMLInputElement;
  // `selectionEnd` is null for input types without a text selection, such as `number`, so `at` is
  // undefined then.
  return { at: field.selectionEnd ?? undefined, move: (at: number) => field.setSelectionRange(at, at) };
}

export function getSelection({ currentTarget, nativeEvent }: TextInputSelectionChangeEvent) {
  const field = currentTarget as unknown as HTMLInputElement;
  return {
    ...nativeEvent.selection,
    select: (start: number, end: number) => field.setSelectionRange(start, end),
  };
}
