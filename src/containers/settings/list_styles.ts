import { StyleSheet } from 'react-native';
import { scaleHeight, scaleWidth } from '@/platform/scale';

export const listStyles = StyleSheet.create({
  list: {
    flexGrow: 1,
    paddingTop: scaleHeight(14),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: scaleHeight(150), // Leave space below the last row for the button that floats above the list.
  },
});
