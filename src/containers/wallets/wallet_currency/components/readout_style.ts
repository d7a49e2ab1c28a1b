import { fitText } from '@/components/text/fitting_text';
import { SIZES, TEXT } from '@/config/theme';

/** What the facts beside it leave. */
export const READOUT_ROOM = SIZES.WIDTH * 0.46;

/** Of the one figure that a wallet is about. Set in flight it is not measured: it gets its size by what it reads at rest. */
export const readoutStyle = (textAtRest: string) => ({
  ...TEXT.heading,
  ...fitText(textAtRest, READOUT_ROOM, TEXT.heading.fontSize).style,
  height: TEXT.heading.lineHeight,
  width: '100%' as const,
});
