import { observer } from 'mobx-react-lite';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { touchGuard } from '@/platform/touch_guard';
import { TouchBlocker } from './shield';

/**
 * Renders the app. Ignores taps on content that the user can't have seen yet. Render a `Shield` beside new content to
 * report it.
 */
export const TouchGuard = ({ children }: PropsWithChildren) => (
  <View
    onStartShouldSetResponderCapture={({ nativeEvent }) => touchGuard.handleTouch(nativeEvent)}
    onTouchMove={({ nativeEvent }) => touchGuard.handleMove(nativeEvent)}
    onResponderRelease={touchGuard.handleRelease}
    {...touchEndListeners}
    style={styles.app}
  >
    {children}
    <Cover />
  </View>
);

/** Listeners for the end of a touch. They are spread into the view, because the types of views lack `onMouseUp`. */
const touchEndListeners = {
  onTouchEnd: touchGuard.handleTouchEnd,
  onTouchCancel: touchGuard.handleTouchEnd,
  onMouseUp: touchGuard.endTouch, // for browsers
};

/** Keeps touches away from native controls and gestures, which would handle them before the app can ignore them. */
const Cover = observer(() =>
  touchGuard.coveredArea ? <TouchBlocker area={touchGuard.coveredArea} /> : null,
);

const styles = StyleSheet.create({ app: { flex: 1 } });
