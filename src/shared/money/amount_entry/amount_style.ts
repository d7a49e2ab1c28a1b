import { SIZES } from '@/config/theme';
import { scaleFigure, scaleWidth } from '@/platform/scale';

/** Approximate width of a digit, relative to the font size. */
const DIGIT_WIDTH = 0.66;
const ROOM = SIZES.WIDTH - scaleWidth(40);

/** Returns the text style of a large amount. Long amounts get a smaller font, so that they fit on the screen. */
export function getAmountStyle(amount: string, largest: number) {
  const fontSize = Math.min(scaleFigure(largest), ROOM / (amount.length * (1 + 1 / 6) * DIGIT_WIDTH || 1));
  return { fontSize, lineHeight: fontSize * 1.2 };
}
