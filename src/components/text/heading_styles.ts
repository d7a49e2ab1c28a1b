import { StyleSheet } from 'react-native';
import { COLORS, FONTS } from '@/config/theme';
import { scaleFont, scaleHeight } from '@/platform/scale';

/** For pages that ask for one thing: its name, and below it what there is to say. */
export const headingStyles = StyleSheet.create({
  title: { textAlign: 'center', fontFamily: FONTS.SEMI, fontSize: scaleFont(26), lineHeight: scaleFont(32) },
  text: {
    marginTop: scaleHeight(12),
    textAlign: 'center',
    color: COLORS.WATERLOO,
    fontSize: scaleFont(15),
    lineHeight: scaleFont(21),
  },
});
