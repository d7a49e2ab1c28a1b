import { StyleSheet } from 'react-native';
import { INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

/** Styles of the forms for reporting a deposit that has not arrived. */
export const reportStyles = StyleSheet.create({
  card: { paddingVertical: scaleHeight(20) },
  content: { gap: scaleHeight(16), paddingHorizontal: scaleWidth(20) },
  text: { ...TEXT.detail, textAlign: 'center', color: INK.quiet },
  /** Input field with room for its label above. */
  field: { marginTop: scaleHeight(14) },
});
