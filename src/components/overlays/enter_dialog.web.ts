import type { View } from 'react-native';

/** A pointer that has gone this far was pulling, not pressing. */
const PULL = 15;

const dialogs: HTMLElement[] = [];
let pressedAt = 0;

globalThis.document?.addEventListener('focusin', ({ target }) => {
  const dialog = dialogs.at(-1);
  if (dialog && !dialog.contains(target as Node)) dialog.focus();
});

const rememberPress = ({ clientY }: PointerEvent) => {
  pressedAt = clientY;
};

/** Browsers end a pull with a click on whatever lies under the pointer; a click by key has no `detail`. */
const dropPull = (event: MouseEvent) => {
  if (event.detail && Math.abs(event.clientY - pressedAt) > PULL) event.stopPropagation();
};

/** Moves the keyboard's focus into the dialog and keeps it there. Returns the way out, which gives it back. */
export function enterDialog(view: View | null): () => void {
  const dialog = view as unknown as HTMLElement | null;
  if (!dialog) return () => undefined;

  const before = document.activeElement;
  dialogs.push(dialog);
  dialog.tabIndex = -1;
  dialog.style.outline = 'none';
  if (!dialog.contains(before)) dialog.focus({ preventScroll: true });
  dialog.addEventListener('pointerdown', rememberPress, true);
  dialog.addEventListener('click', dropPull, true);

  return () => {
    dialogs.splice(dialogs.indexOf(dialog), 1);
    if (before instanceof HTMLElement) before.focus({ preventScroll: true });
  };
}
