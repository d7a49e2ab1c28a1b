import { StyleSheet } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

const SIDE = scaleWidth(14);
const NARROW = scaleWidth(136);
const WIDE = scaleWidth(166);

/** Returns the width available for the text of a card. */
export const getCardTextWidth = (isDark: boolean) => (isDark ? WIDE : NARROW) - 2 * SIDE;

/** Styles shared by the cards of a `CardStrip`. Highlighted cards are dark and wider. */
export const stripCard = StyleSheet.create({
  card: {
    width: NARROW,
    padding: SIDE,
    borderRadius: scaleHeight(16),
    backgroundColor: COLORS.WHITE,
  },
  dark: { width: WIDE, backgroundColor: COLORS.RHINO },
});
