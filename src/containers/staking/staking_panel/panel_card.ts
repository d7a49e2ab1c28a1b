import { COLORS } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

/** Style shared by all cards of the staking panel. */
export const panelCard = {
  gap: scaleHeight(14),
  padding: scaleWidth(16),
  borderRadius: scaleHeight(16),
  backgroundColor: COLORS.WHITE,
  overflow: 'hidden',
} as const;
