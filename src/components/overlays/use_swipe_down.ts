import { useEffect, useReducer } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Shortest swipe in points that closes a sheet. */
const THRESHOLD = 70;
/**
 * Distance in points that a finger must move before the sheet follows it. Scroll views in the sheet react after a
 * shorter distance, so they take precedence.
 */
const SLOP = 15;

/** Lets the user pull a sheet down. Calls `hide` if the swipe was long enough. */
export function useSwipeDown(isVisible: boolean, canSwipe: boolean, hide: () => void) {
  const pull = useSharedValue(0);
  const [swipes, countSwipe] = useReducer((count: number) => count + 1, 0);

  // If `hide` doesn't close the sheet, moves the sheet back up after the swipe.
  useEffect(() => {
    if (swipes && isVisible) pull.set(withTiming(0));
  }, [swipes, isVisible, pull]);

  const handleSwipe = () => {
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
      if (isDone && translationY >= THRESHOLD) scheduleOnRN(handleSwipe);
      else pull.set(withTiming(0));
    });

  return { pull, gesture };
}
