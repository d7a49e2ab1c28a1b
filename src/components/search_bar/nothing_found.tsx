/*
 * Shows a short message in the middle of a white card when a search has no results.
 */
import { StyleSheet, View } from 'react-native';
import { COLORS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { BaseText } from '../text/base_text';

/** Stands where a search left no card, as large as one. */
export const NothingFound = ({ width, height }: { width: number; height: number }) => (
  <View style={[styles.card, { width, height }]}>
    <BaseText textKey="wallets:no_search_results" style={styles.text} />
  </View>
);

/**
 * Width and height are left out, because the caller passes them and they are merged after
 * `styles.card`.
 */
const styles = StyleSheet.create({
  card: {
    padding: scaleWidth(14),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleHeight(16),
    backgroundColor: COLORS.WHITE,
  },
  text: { ...TEXT.label, textAlign: 'center', color: INK.quiet },
});
