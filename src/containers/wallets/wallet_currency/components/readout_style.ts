import { fitText } from '@/components/text/fitting_text';
import { SIZES, TEXT } from '@/config/theme';

/** Width available for the main figure of a wallet's header card. */
export const READOUT_ROOM = SIZES.WIDTH * 0.46;

/**
 * Returns the style for the main figure of a wallet. Its font size fits `idleText`, the text shown while no finger
 * touches the chart.
 */
export const getReadoutStyle = (idleText: string) => ({
  ...TEXT.heading,
  ...fitText(idleText, READOUT_ROOM, TEXT.heading.fontSize).style,
  height: TEXT.heading.lineHeight,
  width: '100%' as const,
});
