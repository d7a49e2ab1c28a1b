import { useMemo } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { suppressClick } from '@/platform/suppress_click';
import { clamp, nearestStop } from './stops';

type Sheet = {
  stops: readonly number[];
  position: SharedValue<number>;
  /** Scroll position of the list inside the sheet. */
  scrolled: SharedValue<number>;
  /** True while the sheet is at its highest stop. Only then does the list inside the sheet scroll. */
  isUp: boolean;
};

/** Distance in points that a finger must move before it drags the sheet. */
const SLOP = 8;

export const MOVE = { duration: 250 };

/** Returns the drag gestures for the bar of a sheet and for its content. */
export function useSheetDrag({ stops, position, scrolled, isUp }: Sheet) {
  const start = useSharedValue(0);
  const isScrolling = useSharedValue(false);

  return useMemo(() => {
    const highest = Math.min(...stops);
    const lowest = Math.max(...stops);
    const drag = (isList: boolean) =>
      Gesture.Pan()
        .failOffsetX([-20, 20])
        .onStart(() => {
          start.set(position.get());
          isScrolling.set(isList && scrolled.get() > 0);
        })
        .onUpdate(({ translationY }) => {
          if (!isScrolling.get()) position.set(clamp(highest, start.get() + translationY, lowest));
        })
        .onEnd(({ velocityY }) => {
          scheduleOnRN(suppressClick);
          if (!isScrolling.get())
            position.set(withTiming(nearestStop(stops, position.get(), velocityY), MOVE));
        });

    const content = drag(true);
    return {
      bar: drag(false).activeOffsetY([-SLOP, SLOP]),
      content: isUp ? content.activeOffsetY(SLOP).failOffsetY(-SLOP) : content.activeOffsetY([-SLOP, SLOP]),
    };
  }, [stops, position, scrolled, isUp, start, isScrolling]);
}
