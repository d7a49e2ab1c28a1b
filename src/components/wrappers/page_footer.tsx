import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SIZES } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

/** Keeps a page's buttons in sight, below what is scrolled. */
export const PageFooter = ({ style, children }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) => (
  <View style={[styles.footer, style]}>{children}</View>
);

const styles = StyleSheet.create({
  footer: {
    gap: scaleHeight(12),
    paddingTop: scaleHeight(8),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: SIZES.PAGE_FOOT,
  },
});
