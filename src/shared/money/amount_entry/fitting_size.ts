import { SIZES } from '@/config/theme';
import { scaleFont, scaleWidth } from '@/platform/scale';

/** A digit is about that much of the font's size wide. */
const DIGIT = 0.66;
const ROOM = SIZES.WIDTH - scaleWidth(40);

/** The style of a large amount: of this size, or smaller, so that it is never wider than the screen. */
export function fittingSize(amount: string, largest: number) {
  const fontSize = Math.min(scaleFont(largest), ROOM / (amount.length * (1 + 1 / 6) * DIGIT || 1));
  return { fontSize, lineHeight: fontSize * 1.2 };
}
