import { useEffect, useReducer } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** A swipe at least this long closes. */
const THRESHOLD = 70;
/** A scrolling content starts sooner than this, and then keeps the finger. */
const SLOP = 15;

/** Lets the finger pull a layer down, and asks for `hide` where the pull was long enough. */
export function useSwipeDown(isVisible: boolean, canSwipe: boolean, hide: () => void) {
  const pull = useSharedValue(0);
  const [swipes, countSwipe] = useReducer((count: number) => count + 1, 0);

  // an owner that keeps the layer open after a swipe gets it back in its place
  useEffect(() => {
    if (swipes && isVisible) pull.set(withTiming(0));
  }, [swipes, isVisible, pull]);

  const swiped = () => {
    hide();
    countSwipe();
  };
  const gesture = Gesture.Pan()
    .withTestId('swipe down')
    .enabled(isVisible && canSwipe)
    .activeOffsetY(SLOP)
    .failOffsetX([-SLOP, SLOP])
    .onUpdate(({ translationY }) => {
      pull.set(Math.max(0, translationY - SLOP));
    })
    .onEnd(({ translationY }, isDone) => {
      if (isDone && translationY >= THRESHOLD) scheduleOnRN(swiped);
      else pull.set(withTiming(0));
    });

  return { pull, gesture };
}
