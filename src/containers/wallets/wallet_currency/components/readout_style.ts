import { fitText } from '@/components/text/fitting_text';
import { SIZES, TEXT } from '@/config/theme';

/** Width available for the large number in a wallet's header. */
export const READOUT_ROOM = SIZES.WIDTH * 0.46;

/**
 * Returns the style for the large number in a wallet's header. The font is small enough for `idleText`, which is the
 * text that appears while the user doesn't touch the chart.
 */
export const getReadoutStyle = (idleText: string) => ({
  ...TEXT.heading,
  ...fitText(idleText, READOUT_ROOM, TEXT.heading.fontSize).style,
  height: TEXT.heading.lineHeight,
  width: '100%' as const,
});
