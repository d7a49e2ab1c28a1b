/**
 * Returns true if one of the strings contains the search text. Upper and lower case, and spaces around the search text,
 * make no difference.
 */
export const matchesSearch = (query: string, texts: readonly string[]) => {
  const wanted = query.trim().toLowerCase();
  return texts.some((text) => text.toLowerCase().includes(wanted));
};
