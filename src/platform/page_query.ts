/** Returns true if the page's URL contains this query parameter. Always false on phones. */
export const isInPageQuery = (_name: string): boolean => false;
