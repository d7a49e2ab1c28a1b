import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DOUBLE_TAP_MS } from '@/utils/double_tap';

/**
 * Blocks all touches for a moment after a page has appeared. Otherwise, the second tap of a double tap could press a
 * button that has just appeared under the finger. Render this after the page's content.
 */
export function Shield() {
  const [isBlocking, setBlocking] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setBlocking(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  return isBlocking ? <TouchBlocker /> : null;
}

/**
 * Invisible view that blocks all touches. Without `collapsable={false}`, phones wouldn't create this view, because it
 * is empty.
 */
export const TouchBlocker = () => <View collapsable={false} style={styles.cover} />;

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 1 }, // No other element of a page has a higher `zIndex`.
});
