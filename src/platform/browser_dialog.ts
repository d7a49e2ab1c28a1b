import { READING_MS, touchGuard } from './touch_guard';

/**
 * Opens a dialog that covers the page in the browser. The dialog keeps the focus until it is removed. `onPress` is called
 * when the user presses a button, unless they can't have read the dialog yet.
 */
export function openDialog(dialog: HTMLDialogElement, onPress: (button: HTMLButtonElement) => void): void {
  dialog.addEventListener('cancel', (event) => event.preventDefault()); // Prevents Escape from closing the dialog.
  dialog.addEventListener('click', ({ target }) => {
    if (target instanceof HTMLButtonElement && touchGuard.acceptDialogPress()) onPress(target);
  });
  touchGuard.handleDialogShown();
  // Browser tests wait until a button can be pressed, so block the buttons for as long as the app ignores them.
  dialog.style.pointerEvents = 'none';
  setTimeout(() => {
    dialog.style.pointerEvents = 'auto';
  }, READING_MS);

  document.body.append(dialog);
  dialog.showModal();
}
