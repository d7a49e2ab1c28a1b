import { FadingGround } from '@/components/overlays/fading_ground';
import { SIZES } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

/** The height of a bar at the foot of a wallet. */
export const BAR = scaleHeight(100) + SIZES.NAVIGATION_BAR;

export const BarGround = ({ isDark }: { isDark: boolean }) => <FadingGround isDark={isDark} height={BAR} />;
