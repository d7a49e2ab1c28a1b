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
import { nextOffset } from './tape_step';

/** So long must a strip that was moved by hand have stood still, in milliseconds. */
const REST = 150;
/** A list may report its position rounded, or a frame late. */
const TOLERANCE = 2;

/**
 * Moves a list by itself, on the animation thread, and goes on from wherever a person leaves it. On a phone that is set
 * to less motion it only moves by hand.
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
    const next = nextOffset(offset.get(), timeSincePreviousFrame ?? 0, end);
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
