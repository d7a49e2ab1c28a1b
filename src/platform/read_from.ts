import { AccessibilityInfo, type HostInstance } from 'react-native';

/** What has just come stands still by then. */
const SETTLED_MS = 400;

/** Has a screen reader go on at that place, unless it has gone by then. Returns the way to call it off. */
export function readFrom(view: HostInstance | null, afterMs = SETTLED_MS): () => void {
  const timer = setTimeout(() => {
    if (view && view.isConnected !== false) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  }, afterMs);
  return () => clearTimeout(timer);
}
