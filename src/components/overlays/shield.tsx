import { useLayoutEffect } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { touchGuard } from '@/platform/touch_guard';

/**
 * Makes the app ignore impatient taps when content appears or disappears, so that users don't press something that they
 * haven't seen yet. Render this beside the content. If the content changes in steps, use a different `key` for each
 * step. If the user waits for a response, pass `isWaiting`, because users who tap during a wait often tap again later.
 */
export function Shield({ isWaiting = false }: { isWaiting?: boolean }) {
  useLayoutEffect(() => {
    const endWait = isWaiting ? touchGuard.startWait() : undefined;
    touchGuard.protectNewContent();
    return () => {
      endWait?.();
      touchGuard.protectNewContent();
    };
  }, [isWaiting]);
  return null;
}

/**
 * Invisible view that blocks touches, by default on its whole parent. `collapsable={false}` stops React Native from
 * removing this empty view.
 */
export const TouchBlocker = ({ area = StyleSheet.absoluteFill }: { area?: ViewStyle }) => (
  <View collapsable={false} style={[styles.cover, area]} />
);

const styles = StyleSheet.create({
  // No element of a page has a higher `zIndex`, so this view covers them all.
  cover: { position: 'absolute', zIndex: 1 },
});
