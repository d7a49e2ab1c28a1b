/** Whether one of the texts contains what was typed, small or capital letters alike. */
export const searchMatch = (query: string, texts: readonly string[]) => {
  const wanted = query.toLowerCase();
  return texts.some((text) => text.toLowerCase().includes(wanted));
};
