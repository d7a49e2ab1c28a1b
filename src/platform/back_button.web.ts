const listeners: (() => boolean)[] = [];

const press = ({ key }: KeyboardEvent) => {
  if (key !== 'Escape') return; // Return early for all keys except Escape, because searching for a dialog on every keystroke would slow down typing.
  const isForDialog = document.querySelector('dialog[open]') !== null;
  if (!isForDialog) listeners.toReversed().some((listener) => listener());
};
globalThis.addEventListener?.('keydown', press, true); // Listen in the capture phase, because text fields stop keyboard events from bubbling.

/** Calls the listener when the user presses Escape, which replaces Android's back button in browsers. */
export function onBackButton(listener: () => boolean): () => void {
  listeners.push(listener);
  return () => {
    const place = listeners.lastIndexOf(listener);
    if (place >= 0) listeners.splice(place, 1);
  };
}
