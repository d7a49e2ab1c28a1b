/** Does nothing: native builds contain the fonts. */
export const loadFonts = async (): Promise<void> => undefined;
