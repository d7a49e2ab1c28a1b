import { Keyboard, type View } from 'react-native';
import { focusScreenReader } from '@/platform/focus_screen_reader';
import { latestOpener } from '../buttons/opener';

/** The dialog has gone by then, and what lies below it can be read again. */
const LEFT_MS = 700;

let stopReturning: () => void = () => undefined;

/**
 * Takes the focus from a field below the dialog, so that its keyboard goes, and a screen reader into it. Returns the way
 * out, which leads the reader back to what opened the dialog.
 */
export function enterDialog(dialog: View | null): () => void {
  const opener = latestOpener();
  Keyboard.dismiss();
  stopReturning();
  const stopEntering = focusScreenReader(dialog);
  return () => {
    stopEntering();
    stopReturning = focusScreenReader(opener, LEFT_MS);
  };
}
