import { StyleSheet } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

export const CARD_SIDE = scaleWidth(14);
const NARROW = scaleWidth(136);
const WIDE = scaleWidth(166);
export const cardWidth = (isDark: boolean) => (isDark ? WIDE : NARROW);

/** What all cards of a strip look like. Those that stand out are dark, and wider. */
export const stripCard = StyleSheet.create({
  card: {
    width: NARROW,
    padding: CARD_SIDE,
    borderRadius: scaleHeight(16),
    backgroundColor: COLORS.WHITE,
  },
  dark: { width: WIDE, backgroundColor: COLORS.RHINO },
});
