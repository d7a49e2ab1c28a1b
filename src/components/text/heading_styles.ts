import { StyleSheet } from 'react-native';
import { INK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

/** For pages that ask for one thing: its name, and below it what there is to say. */
export const headingStyles = StyleSheet.create({
  title: { ...TEXT.heading, textAlign: 'center' },
  text: {
    ...TEXT.body,
    marginTop: scaleHeight(12),
    textAlign: 'center',
    color: INK.quiet,
  },
});
