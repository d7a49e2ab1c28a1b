/**
 * Returns true even if the parameter has no value, as in `?name`.
 */
export const isInPageQuery = (name: string): boolean =>
  new URLSearchParams(globalThis.location.search).has(name);
