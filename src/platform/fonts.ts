/** The phone builds carry the typeface; there is nothing to load. */
export const loadFonts = async (): Promise<void> => undefined;
