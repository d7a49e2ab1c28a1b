import type { HostInstance } from 'react-native';

/** Moves the keyboard focus to an element. In browsers, screen readers follow the keyboard focus. */
export function focusScreenReader(view: HostInstance | null, _afterMs?: number): () => void {
  const element = view as unknown as HTMLElement | null;
  if (element) {
    element.tabIndex = -1;
    element.style.outline = 'none';
    element.focus({ preventScroll: true });
  }
  return () => undefined;
}
