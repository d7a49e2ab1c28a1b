import type { ReactElement } from 'react';
import type { GestureType } from 'react-native-gesture-handler';

/** Returns the list unchanged: browsers scroll it regardless of gestures around it. */
export const ScrollWithGesture = ({ children }: { gesture: GestureType; children: ReactElement }) => children;
