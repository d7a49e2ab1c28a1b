const { href, pathname, search } = globalThis.location;

/** The page's address counts as a link when it carries what a link would: a path or a promotion code. */
export const getInitialLink = async (): Promise<string | null> =>
  pathname !== '/' || new URLSearchParams(search).has('promoCode') ? href : null;

/** Another address opens another page. */
export const onLink =
  (_listener: (url: string) => void): (() => void) =>
  () => {};
