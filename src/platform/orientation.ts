import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { Accelerometer } from 'expo-sensors';
import type { ViewStyle } from 'react-native';
import { platformOS } from './os';
import { quietly } from './quietly';

/** How the phone is held. In "LANDSCAPE-LEFT", its top points to the left. */
export type Orientation = 'PORTRAIT' | 'LANDSCAPE-LEFT';

const lock = (to: OrientationLock) => quietly(() => lockAsync(to), undefined);

export const lockToPortrait = (): Promise<void> => lock(OrientationLock.PORTRAIT_UP);

/**
 * The library names this lock after the side to which the bottom of the screen points, and `Orientation` after the side
 * to which the top points.
 */
export const lockToLandscapeLeft = (): Promise<void> => lock(OrientationLock.LANDSCAPE_RIGHT);

// Both systems measure gravity in the same unit, but with opposite signs.
const DOWN = platformOS.isAndroid ? 1 : -1;

/**
 * Calls the listener when the user turns the phone, even if the screen's orientation is locked. Returns a function that
 * removes it.
 */
export function onOrientationChange(listener: (orientation: Orientation) => void): () => void {
  let last: Orientation | undefined;
  let isKnown = false; // The first measurement is the phone's initial position, not a change.
  Accelerometer.setUpdateInterval(500);
  const subscription = Accelerometer.addListener(({ x, y }) => {
    const turn = y * DOWN > 0.7 ? 'PORTRAIT' : x * DOWN > 0.7 ? 'LANDSCAPE-LEFT' : undefined;
    const isTurn = isKnown && turn && turn !== last;
    isKnown = true;
    last = turn ?? last;
    if (isTurn) listener(turn);
  });
  return () => subscription.remove();
}

/**
 * Returns the style of a page in landscape. Here it only fills the window, because the phone rotates the window itself.
 */
export const useLandscapeStyle = (): ViewStyle => FILL;

const FILL: ViewStyle = { flex: 1 };
