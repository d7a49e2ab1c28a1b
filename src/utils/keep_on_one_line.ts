/** Prevents line breaks in a short text, for example between an amount and its unit. */
export const keepOnOneLine = (text: string) => text.replaceAll(' ', '\u00a0');
