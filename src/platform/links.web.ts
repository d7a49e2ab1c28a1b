const { href, pathname, search } = globalThis.location;

/** Returns the page's URL if it contains a path or a promotion code, as a deep link would. */
export const getInitialLink = async (): Promise<string | null> =>
  pathname !== '/' || new URLSearchParams(search).has('promoCode') ? href : null;

/** Does nothing: opening another URL reloads the page. */
export const onLink =
  (_listener: (url: string) => void): (() => void) =>
  () => {};
