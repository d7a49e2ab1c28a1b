/**
 * Returns true if one of the texts contains the search text. Ignores upper and lower case, and spaces around the search
 * text.
 */
export const matchesSearch = (query: string, texts: readonly string[]) => {
  const wanted = query.trim().toLowerCase();
  return texts.some((text) => text.toLowerCase().includes(wanted));
};
