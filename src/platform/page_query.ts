/** What the page's address asks for; a phone has no such address. */
export const isInPageQuery = (_name: string): boolean => false;
