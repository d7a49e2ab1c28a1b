/** Whether one of the texts contains what was typed: small or capital letters alike, without the blanks around it. */
export const searchMatch = (query: string, texts: readonly string[]) => {
  const wanted = query.trim().toLowerCase();
  return texts.some((text) => text.toLowerCase().includes(wanted));
};
