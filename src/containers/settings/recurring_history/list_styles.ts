import { StyleSheet } from 'react-native';
import { INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

export const listStyles = StyleSheet.create({
  list: {
    flexGrow: 1,
    paddingTop: scaleHeight(14),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: scaleHeight(150), // Leave space below the last row for the button that floats above the list.
  },
  nothing: { ...TEXT.body, marginTop: scaleHeight(60), textAlign: 'center', color: INK.quiet },
});
