import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { COLORS } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

/** Height of the free space for the search field, above the market list. */
export const SEARCH_HEIGHT = scaleHeight(64);

const ROWS = Array.from({ length: 9 }, (_, index) => index);

/** Pulsing grey rows that are shown until the market list has loaded. */
export function MarketsPlaceholder() {
  const opacity = useSharedValue(1);
  useEffect(() => {
    opacity.set(withRepeat(withTiming(0.4, { duration: 700 }), -1, true));
  }, [opacity]);
  const shimmer = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  return (
    <Animated.View aria-hidden pointerEvents="none" style={[styles.rows, shimmer]}>
      {ROWS.map((row) => (
        <View key={row} style={styles.row}>
          <View style={styles.logo} />
          <View style={styles.names}>
            <View style={[styles.bar, styles.name]} />
            <View style={[styles.bar, styles.pair]} />
          </View>
          <View style={styles.figures}>
            <View style={[styles.bar, styles.price]} />
            <View style={[styles.bar, styles.change]} />
          </View>
        </View>
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  rows: { flex: 1, overflow: 'hidden', paddingTop: SEARCH_HEIGHT, paddingHorizontal: scaleWidth(16) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: scaleHeight(70),
    paddingHorizontal: scaleWidth(12),
    gap: scaleWidth(10),
  },
  logo: {
    width: scaleHeight(34),
    height: scaleHeight(34),
    borderRadius: scaleHeight(17),
    backgroundColor: COLORS.ATHENS_GRAY,
  },
  names: { flex: 1, gap: scaleHeight(8) },
  figures: { alignItems: 'flex-end', gap: scaleHeight(8) },
  bar: { height: scaleHeight(12), borderRadius: scaleHeight(6), backgroundColor: COLORS.ATHENS_GRAY },
  name: { width: scaleWidth(110) },
  pair: { width: scaleWidth(70) },
  price: { width: scaleWidth(70) },
  change: { width: scaleWidth(44) },
});
