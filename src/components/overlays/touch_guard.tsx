import { observer } from 'mobx-react-lite';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { touchGuard } from '@/platform/touch_guard';
import { TouchBlocker } from './shield';

/**
 * Renders the app. If new content appears while the user is tapping, ignores further taps in the same place until the
 * user pauses. Render a `Shield` beside new content to report it.
 */
export const TouchGuard = ({ children }: PropsWithChildren) => (
  <View
    onStartShouldSetResponderCapture={({ nativeEvent }) => touchGuard.handleTouch(nativeEvent)}
    onResponderMove={({ nativeEvent }) => touchGuard.handleMove(nativeEvent)}
    style={styles.app}
  >
    {children}
    <Cover />
  </View>
);

/** Keeps touches away from native controls and gestures, which would handle them before the app can ignore them. */
const Cover = observer(() => (touchGuard.isActive ? <TouchBlocker area={touchGuard.protectedArea} /> : null));

const styles = StyleSheet.create({ app: { flex: 1 } });
