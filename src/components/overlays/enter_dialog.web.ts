import type { View } from 'react-native';

/** Minimum vertical distance of a drag, in pixels. A shorter pointer movement is a press. */
const DRAG_DISTANCE = 15;

const dialogs: HTMLElement[] = [];
let pressedY = 0;

globalThis.document?.addEventListener('focusin', ({ target }) => {
  const dialog = dialogs.at(-1);
  if (dialog && !dialog.contains(target as Node)) dialog.focus();
});

const rememberPress = ({ clientY }: PointerEvent) => {
  pressedY = clientY;
};

/**
 * Ignores the click at the end of a drag, which browsers send to the element under the pointer. Clicks from the
 * keyboard have a `detail` of 0 and are never ignored.
 */
const ignoreDragClick = (event: MouseEvent) => {
  if (event.detail && Math.abs(event.clientY - pressedY) > DRAG_DISTANCE) event.stopPropagation();
};

/**
 * Moves the keyboard focus into the dialog and keeps it there. Returns a function that moves the focus back to where it
 * was.
 */
export function enterDialog(view: View | null): () => void {
  const dialog = view as unknown as HTMLElement | null;
  if (!dialog) return () => undefined;

  const previousFocus = document.activeElement;
  dialogs.push(dialog);
  dialog.tabIndex = -1;
  dialog.style.outline = 'none';
  if (!dialog.contains(previousFocus)) dialog.focus({ preventScroll: true });
  dialog.addEventListener('pointerdown', rememberPress, true);
  dialog.addEventListener('click', ignoreDragClick, true);

  return () => {
    dialogs.splice(dialogs.indexOf(dialog), 1);
    if (previousFocus instanceof HTMLElement) previousFocus.focus({ preventScroll: true });
  };
}
