import { AccessibilityInfo, type HostInstance } from 'react-native';

/** Delay in ms before the screen reader's focus moves to a view. A view that slides in has stopped moving by then. */
const SETTLED_MS = 400;

/**
 * Moves the screen reader's focus to a view after a delay, unless the view has been removed by then. Returns a function
 * that cancels the move.
 */
export function focusScreenReader(view: HostInstance | null, afterMs = SETTLED_MS): () => void {
  const timer = setTimeout(() => {
    if (view && view.isConnected !== false) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  }, afterMs);
  return () => clearTimeout(timer);
}
