import type { TextInputChangeEvent } from 'react-native';

export function getCaret({ currentTarget }: TextInputChangeEvent) {
  const field = currentTarget as unknown as HTMLInputElement;
  return { at: field.selectionEnd ?? undefined, move: (at: number) => field.setSelectionRange(at, at) };
}
