const { href, pathname, search } = globalThis.location;

/**
 * Returns the page's URL if it is a deep link, which contains a path or a promotion code. Otherwise, returns null.
 */
export const getInitialLink = async (): Promise<string | null> =>
  pathname !== '/' || new URLSearchParams(search).has('promoCode') ? href : null;

/**
 * Never calls the listener. When the user opens a link in a browser, the app starts again, and `getInitialLink` returns
 * the link.
 */
export const onLink =
  (_listener: (url: string) => void): (() => void) =>
  () => {};
