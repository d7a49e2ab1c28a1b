import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { TouchBlocker } from '@/components/overlays/shield';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

type Buttons = (close: () => void) => ReactNode;
type Props = {
  left: Buttons;
  right: Buttons;
  onPress?: () => void;
  /**
   * Renders the row's content. The content must use `press` as its press handler. `press` calls `onPress`, but ignores
   * the press that browsers report at the end of a swipe.
   */
  children: (press: () => void) => ReactNode;
};

const LEFT = scaleHeight(100);
const RIGHT = scaleHeight(50);
const SLOP = 10;
/**
 * Time in seconds. When the user lifts the finger, the row opens or closes depending on where the finger would have
 * been after this time. A quick swipe can therefore open the row even if it is short.
 */
const FLING = 0.05;
const SPRING = { mass: 1, damping: 22, stiffness: 122 };

/**
 * Row that shows buttons on its left or right after a swipe. The gesture library's own component doesn't work with
 * buttons on both sides.
 */
export function SwipeRow({ left, right, onPress, children }: Props) {
  const x = useSharedValue(0);
  const start = useSharedValue(0);
  /**
   * True while the row is open or moving. The buttons are rendered only during that time, and pressing the row closes
   * it.
   */
  const [isMoved, setMoved] = useState(false);

  const settle = (end: number) => {
    'worklet';
    x.set(
      withSpring(end, SPRING, (isFinished) => {
        if (isFinished && end === 0) scheduleOnRN(setMoved, false);
      }),
    );
  };
  const close = () => settle(0);
  const press = () => {
    if (x.get() === 0) onPress?.();
  };
  const pan = Gesture.Pan()
    .activeOffsetX([-SLOP, SLOP])
    .failOffsetY([-SLOP, SLOP])
    .onStart(() => {
      start.set(x.get());
      scheduleOnRN(setMoved, true);
    })
    .onUpdate(({ translationX }) => {
      x.set(Math.min(LEFT, Math.max(-RIGHT, start.get() + translationX)));
    })
    .onEnd(({ velocityX }) => {
      const aim = x.get() + velocityX * FLING;
      if (aim > LEFT / 2) settle(LEFT);
      else settle(aim < -RIGHT / 2 ? -RIGHT : 0);
    });
  const tap = Gesture.Tap()
    .enabled(isMoved)
    .maxDistance(SLOP)
    .onEnd((_, isDone) => {
      if (isDone) settle(0);
    });
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }] }));

  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View style={styles.row}>
        {isMoved ? (
          <>
            <View style={[styles.buttons, styles.left]}>{left(close)}</View>
            <View style={[styles.buttons, styles.right]}>{right(close)}</View>
          </>
        ) : null}
        <GestureDetector gesture={tap} touchAction="pan-y">
          <Animated.View style={[styles.content, moved]}>
            {children(press)}
            {isMoved ? <TouchBlocker /> : null}
          </Animated.View>
        </GestureDetector>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  buttons: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
  left: { left: 0, width: LEFT },
  right: { right: 0, width: RIGHT },
  content: { backgroundColor: COLORS.WHITE },
});
