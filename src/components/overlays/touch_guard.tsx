import { observer } from 'mobx-react-lite';
import { type PropsWithChildren, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { followBrowserTaps } from '@/platform/browser_taps';
import { touchGuard } from '@/platform/touch_guard';
import { TouchBlocker } from './shield';

/**
 * Renders the app. Ignores taps on content that the user can't have seen yet. Render a `Shield` beside new content to
 * report it.
 */
export function TouchGuard({ children }: PropsWithChildren) {
  useEffect(followBrowserTaps, []);
  return (
    <View
      onStartShouldSetResponderCapture={({ nativeEvent }) => touchGuard.handleTouch(nativeEvent)}
      onTouchMove={({ nativeEvent }) => touchGuard.handleMove(nativeEvent)}
      onTouchCancel={touchGuard.handleCancel}
      onResponderRelease={touchGuard.handleRelease}
      style={styles.app}
    >
      {children}
      <Cover />
    </View>
  );
}

/** Keeps touches away from native controls and gestures, which would handle them before the app can ignore them. */
const Cover = observer(() =>
  touchGuard.coveredArea ? <TouchBlocker area={touchGuard.coveredArea} /> : null,
);

const styles = StyleSheet.create({ app: { flex: 1 } });
