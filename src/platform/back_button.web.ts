const listeners: (() => boolean)[] = [];

const press = ({ key }: KeyboardEvent) => {
  if (key !== 'Escape') return; // Ignore other keys before searching for a dialog. Searching on every keystroke would slow down typing.
  const isForDialog = document.querySelector('dialog[open]') !== null;
  if (!isForDialog) listeners.toReversed().some((listener) => listener());
};
globalThis.addEventListener?.('keydown', press, true); // Listen in the capture phase, because text fields stop the event from bubbling.

/** Listens to the Escape key, which replaces Android's back button in browsers. */
export function onBackButton(listener: () => boolean): () => void {
  listeners.push(listener);
  return () => {
    const place = listeners.lastIndexOf(listener);
    if (place >= 0) listeners.splice(place, 1);
  };
}
