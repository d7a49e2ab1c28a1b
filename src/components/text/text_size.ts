import { createContext, useContext } from 'react';
import { useWindowDimensions } from 'react-native';

/** True for text that ignores the phone's text size setting, because there is no space for larger text. */
export const FixedTextSize = createContext(false);

/**
 * Largest factor by which the phone's text size setting may enlarge text. Larger text wouldn't fit into the layouts.
 */
export const LARGEST_TEXT = 1.3;

/** Returns the factor by which text is enlarged. Use it for elements whose size must match the text around them. */
export const useTextGrowth = () => Math.min(Math.max(useWindowDimensions().fontScale, 1), LARGEST_TEXT);

/** Returns the text properties that apply the phone's text size setting, up to `LARGEST_TEXT`. */
export const useTextSize = () => ({
  allowFontScaling: !useContext(FixedTextSize),
  maxFontSizeMultiplier: LARGEST_TEXT,
});
