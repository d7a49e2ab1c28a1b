import { StyleSheet } from 'react-native';
import { INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

export const listStyles = StyleSheet.create({
  list: {
    flexGrow: 1,
    paddingTop: scaleHeight(14),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: scaleHeight(150), // Keep the last row above the button.
  },
  nothing: { ...TEXT.body, marginTop: scaleHeight(60), textAlign: 'center', color: INK.quiet },
});
