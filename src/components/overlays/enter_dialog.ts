import { Keyboard, type View } from 'react-native';
import { focusScreenReader } from '@/platform/focus_screen_reader';
import { getLatestOpener } from '../buttons/opener';

/** Time in ms until a closed dialog has disappeared and screen readers can reach the page below it. */
const CLOSED_MS = 700;

let stopReturning: () => void = () => undefined;

/**
 * Closes the keyboard of the page and moves the screen reader into the dialog. Call the returned function when the
 * dialog closes. It moves the screen reader back to the button that opened the dialog.
 */
export function enterDialog(dialog: View | null): () => void {
  const opener = getLatestOpener();
  Keyboard.dismiss();
  stopReturning();
  const stopEntering = focusScreenReader(dialog);
  return () => {
    stopEntering();
    stopReturning = focusScreenReader(opener, CLOSED_MS);
  };
}
