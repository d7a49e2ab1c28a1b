import type { ReactElement } from 'react';
import type { GestureType } from 'react-native-gesture-handler';

/**
 * Returns the list unchanged, because browsers scroll a list even while the gesture of a surrounding view is active.
 */
export const ScrollWithGesture = ({ children }: { gesture: GestureType; children: ReactElement }) => children;
