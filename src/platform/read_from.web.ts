import type { HostInstance } from 'react-native';

/** Browsers' readers go where the keyboard's focus is. */
export function readFrom(view: HostInstance | null, _afterMs?: number): () => void {
  const element = view as unknown as HTMLElement | null;
  if (element) {
    element.tabIndex = -1;
    element.style.outline = 'none';
    element.focus({ preventScroll: true });
  }
  return () => undefined;
}
