const listeners: (() => boolean)[] = [];

const press = ({ key }: KeyboardEvent) => {
  if (key !== 'Escape') return; // the page isn't searched with every letter that is typed
  const isForDialog = document.querySelector('dialog[open]') !== null;
  if (!isForDialog) listeners.toReversed().some((listener) => listener());
};
globalThis.addEventListener?.('keydown', press, true); // text fields let no key through to the page

/** The Escape key stands in for Android's back button. */
export function onBackButton(listener: () => boolean): () => void {
  listeners.push(listener);
  return () => {
    const place = listeners.lastIndexOf(listener);
    if (place >= 0) listeners.splice(place, 1);
  };
}
