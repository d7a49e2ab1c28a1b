import { StyleSheet } from 'react-native';
import { INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

/** For the forms that report money which has not arrived. */
export const reportStyles = StyleSheet.create({
  card: { paddingVertical: scaleHeight(20) },
  content: { gap: scaleHeight(16), paddingHorizontal: scaleWidth(20) },
  text: { ...TEXT.detail, textAlign: 'center', color: INK.quiet },
  /** With room for its label. */
  field: { marginTop: scaleHeight(14) },
});
