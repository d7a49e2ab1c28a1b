/** A browser has no keyboard of its own. The bar would wait below the window, which a focused field then scrolls. */
export const KeyboardBar = () => null;
