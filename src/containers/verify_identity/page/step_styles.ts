import { StyleSheet } from 'react-native';
import { COLORS, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

/** Text styles for the dark background of the verification steps. */
export const stepStyles = StyleSheet.create({
  title: { ...TEXT.heading, marginBottom: scaleHeight(40), textAlign: 'center', color: COLORS.WHITE },
  hint: { ...TEXT.detail, marginTop: scaleHeight(20), color: INK_ON_DARK.warning },
  fields: { gap: scaleHeight(34) },
});
