import { type PropsWithChildren, type ReactNode, useEffect, useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { InPlaceOverlay } from '@/components/overlays/in_place_overlay';
import { COLORS, SIZES } from '@/config/theme';
import { useLatest } from '@/listeners/use_latest';
import { suppressClick } from '@/platform/suppress_click';
import type { TextKey } from '@/translations';

type Props = PropsWithChildren<{
  isOpen: boolean;
  setOpen: (isOpen: boolean) => void;
  /** True if the user can't open the drawer with a swipe. */
  isLocked: boolean;
  name: TextKey;
  /** Content of the drawer. Unmounted while the drawer is closed. */
  content: ReactNode;
}>;

const WIDTH = SIZES.WIDTH * 0.8;
const MOVE_MS = 250;

/** A panel that slides in over a page from the right edge. */
export function SideDrawer({ isOpen, setOpen, isLocked, name, content, children }: Props) {
  const { height } = useWindowDimensions();
  const offset = useSharedValue(WIDTH);
  useEffect(() => {
    offset.set(withTiming(isOpen ? 0 : WIDTH, { duration: MOVE_MS }));
  }, [isOpen, offset]);
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  const open = useLatest(() => setOpen(true));
  const close = useLatest(() => setOpen(false));
  const openingSwipe = useMemo(
    () => swipe(-1).hitSlop({ right: 0, width: EDGE }).enabled(!isLocked).onStart(open),
    [isLocked],
  );
  const closingSwipe = useMemo(() => swipe(1).onStart(close), []);

  return (
    <GestureDetector gesture={openingSwipe} touchAction="pan-y">
      <View style={styles.page}>
        {children}
        <InPlaceOverlay
          fades
          isVisible={isOpen}
          hide={close}
          name={name}
          enterMs={MOVE_MS}
          exitMs={MOVE_MS}
          backdropExitMs={MOVE_MS}
          place={styles.place}
        >
          <GestureDetector gesture={closingSwipe} touchAction="pan-y">
            <Animated.View style={[styles.panel, { height }, slide]}>{content}</Animated.View>
          </GestureDetector>
        </InPlaceOverlay>
      </View>
    </GestureDetector>
  );
}

const EDGE = 24;

/**
 * Returns a gesture that detects a swipe to the right (1) or to the left (-1). The gesture ignores vertical scrolling.
 */
const swipe = (direction: 1 | -1) =>
  Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX(direction * 12)
    .failOffsetY([-15, 15])
    .onEnd(suppressClick);

const styles = StyleSheet.create({
  page: { flex: 1 },
  place: { alignItems: 'flex-end' },
  panel: { width: WIDTH, backgroundColor: COLORS.PORT },
});
