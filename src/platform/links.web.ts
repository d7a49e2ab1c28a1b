const { href, pathname, search } = globalThis.location;

/**
 * Returns the page's URL if it contains a path or a promotion code, because it then corresponds to a deep link on a
 * phone. Otherwise, returns null.
 */
export const getInitialLink = async (): Promise<string | null> =>
  pathname !== '/' || new URLSearchParams(search).has('promoCode') ? href : null;

/** Does nothing, because opening a different URL in a browser reloads the page. */
export const onLink =
  (_listener: (url: string) => void): (() => void) =>
  () => {};
