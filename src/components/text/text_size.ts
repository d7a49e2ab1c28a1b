import { createContext, useContext } from 'react';

/** True around figures that stand too close together to grow. */
export const FixedTextSize = createContext(false);

/** How a text follows the phone's text size: as far as the layouts bear it. */
export const useTextSize = () => ({
  allowFontScaling: !useContext(FixedTextSize),
  maxFontSizeMultiplier: 1.3,
});
