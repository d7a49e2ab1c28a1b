import { type ReactElement, useMemo } from 'react';
import { Gesture, GestureDetector, type GestureType } from 'react-native-gesture-handler';

type Props = {
  /** Gesture of the view that contains the list. */
  gesture: GestureType;
  children: ReactElement;
};

/**
 * Lets a list scroll while the gesture of a view around it is active. By default, phones pass a touch to only one of
 * them.
 */
export function ScrollWithGesture({ gesture, children }: Props) {
  const scroll = useMemo(() => Gesture.Native().simultaneousWithExternalGesture(gesture), [gesture]);
  return <GestureDetector gesture={scroll}>{children}</GestureDetector>;
}
