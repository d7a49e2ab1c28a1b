import { type ReactElement, useMemo } from 'react';
import { Gesture, GestureDetector, type GestureType } from 'react-native-gesture-handler';

type Props = {
  /** Drag gesture of the view that surrounds the scrolling list, for example of a sheet. */
  gesture: GestureType;
  children: ReactElement;
};

/**
 * Allows a list to scroll while the gesture of a surrounding view is active. By default, phones pass a touch either to
 * the list or to the surrounding view.
 */
export function ScrollWithGesture({ gesture, children }: Props) {
  const scroll = useMemo(() => Gesture.Native().simultaneousWithExternalGesture(gesture), [gesture]);
  return <GestureDetector gesture={scroll}>{children}</GestureDetector>;
}
