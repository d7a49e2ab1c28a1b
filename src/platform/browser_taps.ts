/** Phones need no special treatment: a view reacts only to touches that have started on it. */
export const followBrowserTaps = () => () => {};
