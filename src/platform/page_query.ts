/**
 * Returns true if the web page's URL contains a query parameter with the given name. Always returns false on phones.
 */
export const isInPageQuery = (_name: string): boolean => false;
