/** Keeps a short text on one line, such as an amount and its unit. */
export const keepOnOneLine = (text: string) => text.replaceAll(' ', '\u00a0');
