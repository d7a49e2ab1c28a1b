import { FadingBackground } from '@/components/overlays/fading_background';
import { SIZES } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

/** Height of the bar at the bottom of a wallet's page. */
export const BAR = scaleHeight(100) + SIZES.NAVIGATION_BAR;

export const BarBackground = ({ isDark }: { isDark: boolean }) => (
  <FadingBackground isDark={isDark} height={BAR} />
);
