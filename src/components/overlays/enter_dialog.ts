import { Keyboard, type View } from 'react-native';

/** Takes the focus from a field below the dialog, so that its keyboard goes. Returns the way out. */
export function enterDialog(_dialog: View | null): () => void {
  Keyboard.dismiss();
  return () => undefined;
}
