import { StyleSheet } from 'react-native';
import { COLORS, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

/** The wizard is dark. */
export const stepStyles = StyleSheet.create({
  title: { ...TEXT.heading, marginBottom: scaleHeight(40), textAlign: 'center', color: COLORS.WHITE },
  hint: { ...TEXT.detail, marginTop: scaleHeight(20), color: INK_ON_DARK.warning },
  fields: { gap: scaleHeight(34) },
});
