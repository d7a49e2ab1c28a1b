const listeners: (() => boolean)[] = [];

const press = ({ key }: KeyboardEvent) => {
  // Return early for all keys except Escape, because searching for a dialog on every keystroke would slow down typing.
  if (key !== 'Escape') return;
  const isForDialog = document.querySelector('dialog[open]') !== null;
  if (!isForDialog) listeners.toReversed().some((listener) => listener());
};
// Listen in the capture phase, because text fields stop keyboard events from bubbling.
globalThis.addEventListener?.('keydown', press, true);

/** Calls the listener when the user presses Escape, which replaces Android's back button in browsers. */
export function onBackButton(listener: () => boolean): () => void {
  listeners.push(listener);
  return () => {
    const place = listeners.lastIndexOf(listener);
    if (place >= 0) listeners.splice(place, 1);
  };
}
