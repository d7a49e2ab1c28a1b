import { SIZES, TEXT } from '@/config/theme';

/** What the facts beside it leave, and how wide a digit is in terms of its height. */
export const READOUT_ROOM = SIZES.WIDTH * 0.46;
const DIGIT = 0.53;

/** Of the one figure that a wallet is about. Set in flight it is not measured: it gets its size by what it reads at rest. */
export function readoutStyle(textAtRest: string) {
  const isLong = textAtRest.length * DIGIT * TEXT.heading.fontSize > READOUT_ROOM;
  return { ...(isLong ? TEXT.title : TEXT.heading), height: TEXT.heading.lineHeight, width: '100%' } as const;
}
