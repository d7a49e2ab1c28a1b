import { Gesture, type PanGesture } from 'react-native-gesture-handler';
import { type SharedValue, useDerivedValue, useSharedValue } from 'react-native-reanimated';
import { pointAt, type TrackPoint } from './graph';

export type Cursor = {
  gesture: PanGesture;
  isActive: SharedValue<boolean>;
  /** Point of the chart line at the finger's position. */
  point: SharedValue<TrackPoint>;
};

/**
 * Tracks a finger that slides along a chart line. The cursor moves on the UI thread, without re-rendering the chart.
 */
export function useCursor(track: readonly TrackPoint[], isEnabled = true): Cursor {
  const isActive = useSharedValue(false);
  const x = useSharedValue(0);
  const point = useDerivedValue(() => pointAt(track, x.get()));
  const gesture = Gesture.Pan()
    .enabled(isEnabled && track.length > 0)
    .activeOffsetX([-4, 4])
    .failOffsetY([-12, 12]) // Vertical movements scroll the page instead of moving the cursor.
    .onStart((event) => {
      x.set(event.x);
      isActive.set(true);
    })
    .onUpdate((event) => {
      x.set(event.x);
    })
    .onFinalize(() => {
      isActive.set(false);
    });
  return { gesture, isActive, point };
}
