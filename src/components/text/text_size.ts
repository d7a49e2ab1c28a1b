import { createContext, useContext } from 'react';
import { useWindowDimensions } from 'react-native';

/** True around figures that stand too close together to grow. */
export const FixedTextSize = createContext(false);

/** No layout bears more. */
export const LARGEST_TEXT = 1.3;

/** How much larger texts are than the design's, for what is laid out around them by hand. */
export const useTextGrowth = () => Math.min(Math.max(useWindowDimensions().fontScale, 1), LARGEST_TEXT);

/** How a text follows the phone's text size: as far as the layouts bear it. */
export const useTextSize = () => ({
  allowFontScaling: !useContext(FixedTextSize),
  maxFontSizeMultiplier: LARGEST_TEXT,
});
