import { StyleSheet } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

const SIDE = scaleWidth(14);
const NARROW = scaleWidth(136);
const WIDE = scaleWidth(166);

/** The width that a card has for its texts. */
export const cardRoom = (isDark: boolean) => (isDark ? WIDE : NARROW) - 2 * SIDE;

/** What all cards of a strip look like. Those that stand out are dark, and wider. */
export const stripCard = StyleSheet.create({
  card: {
    width: NARROW,
    padding: SIDE,
    borderRadius: scaleHeight(16),
    backgroundColor: COLORS.WHITE,
  },
  dark: { width: WIDE, backgroundColor: COLORS.RHINO },
});
