import { useEffect } from 'react';
import type { FlatList } from 'react-native';
import {
  scrollTo,
  useAnimatedRef,
  useFrameCallback,
  useReducedMotion,
  useScrollOffset,
  useSharedValue,
} from 'react-native-reanimated';
import { getNextOffset } from './tape_step';

/** Time in ms between the end of the user's scrolling and the next automatic movement. */
const REST = 150;
/**
 * Accepted difference in points between the expected and the reported position. A list may report a rounded position,
 * or report it one frame late.
 */
const TOLERANCE = 2;

/**
 * Scrolls a list automatically on the UI thread. After the user has scrolled the list, the automatic scrolling
 * continues from the new position. If the phone is set to reduce motion, the list only moves when the user scrolls.
 */
export function useTape(isRunning: boolean, end: number) {
  const list = useAnimatedRef<FlatList>();
  const position = useScrollOffset(list);
  const offset = useSharedValue(0);
  const isTouched = useSharedValue(false);
  const isDragged = useSharedValue(false);
  const restsUntil = useSharedValue(0);
  const isStill = useReducedMotion();

  const frames = useFrameCallback(({ timestamp, timeSincePreviousFrame }) => {
    const isResting = timestamp < restsUntil.get();
    const moved = Math.abs(position.get() - offset.get());
    if (isTouched.get() || isDragged.get() || moved > (isResting ? 0 : TOLERANCE)) {
      offset.set(position.get());
      restsUntil.set(timestamp + REST);
      return;
    }
    if (isResting) return;
    const next = getNextOffset(offset.get(), timeSincePreviousFrame ?? 0, end);
    if (next === offset.get()) return;
    offset.set(next);
    position.set(next);
    scrollTo(list, next, 0, false);
  }, false);

  useEffect(() => {
    frames.setActive(isRunning && !isStill);
  }, [frames, isRunning, isStill]);

  return {
    ref: list,
    onTouchStart: () => isTouched.set(true),
    onTouchEnd: () => isTouched.set(false),
    onTouchCancel: () => isTouched.set(false),
    onScrollBeginDrag: () => isDragged.set(true),
    onScrollEndDrag: () => isDragged.set(false),
  };
}
