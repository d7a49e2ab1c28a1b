import { StyleSheet } from 'react-native';
import { INK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

/** Styles of the title and the description on pages with a single task. */
export const headingStyles = StyleSheet.create({
  title: { ...TEXT.heading, textAlign: 'center' },
  text: {
    ...TEXT.body,
    marginTop: scaleHeight(12),
    textAlign: 'center',
    color: INK.quiet,
  },
});
