import { type ReactElement, useMemo } from 'react';
import { Gesture, GestureDetector, type GestureType } from 'react-native-gesture-handler';

type Props = {
  /** Of a view around the list. */
  gesture: GestureType;
  /** The list. */
  children: ReactElement;
};

/** Without this a phone gives a touch to the list or to the gesture around it, never to both. */
export function ScrollBeside({ gesture, children }: Props) {
  const scroll = useMemo(() => Gesture.Native().simultaneousWithExternalGesture(gesture), [gesture]);
  return <GestureDetector gesture={scroll}>{children}</GestureDetector>;
}
