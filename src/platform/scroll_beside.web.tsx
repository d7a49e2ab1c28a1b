import type { ReactElement } from 'react';
import type { GestureType } from 'react-native-gesture-handler';

/** A browser scrolls by itself, whatever gestures lie around the list. */
export const ScrollBeside = ({ children }: { gesture: GestureType; children: ReactElement }) => children;
