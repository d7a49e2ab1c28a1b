import { StyleSheet } from 'react-native';
import { COLORS, FONTS, SIZES } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';

/** For what a page asks on a card above itself. */
export const cardStyles = StyleSheet.create({
  card: {
    flexShrink: 1,
    alignSelf: 'center',
    width: SIZES.WIDTH - scaleWidth(40),
    marginVertical: scaleHeight(20),
    borderRadius: scaleHeight(14),
    backgroundColor: COLORS.WHITE,
  },
  close: { position: 'absolute', top: scaleHeight(15), right: scaleHeight(15) },
  /** Beside the close button. */
  title: {
    marginRight: scaleHeight(40),
    fontFamily: FONTS.SEMI,
    fontSize: scaleFont(20),
    lineHeight: scaleFont(26),
  },
  text: {
    marginTop: scaleHeight(12),
    color: COLORS.WATERLOO,
    fontSize: scaleFont(14),
    lineHeight: scaleFont(20),
  },
});
