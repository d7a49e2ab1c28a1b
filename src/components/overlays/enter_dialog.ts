import { AccessibilityInfo, Keyboard, type View } from 'react-native';

/** The dialog stands still by then. */
const ENTERED_MS = 400;

/** Takes the focus from a field below the dialog, so that its keyboard goes. Returns the way out. */
export function enterDialog(dialog: View | null): () => void {
  Keyboard.dismiss();
  const timer = setTimeout(() => {
    if (dialog) AccessibilityInfo.sendAccessibilityEvent(dialog, 'focus'); // a screen reader goes on in it
  }, ENTERED_MS);
  return () => clearTimeout(timer);
}
