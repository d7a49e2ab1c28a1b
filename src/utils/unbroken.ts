/** Keeps a short text on one line, such as an amount and its unit. */
export const unbroken = (text: string) => text.replaceAll(' ', '\u00a0');
