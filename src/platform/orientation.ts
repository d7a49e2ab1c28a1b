import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { Accelerometer } from 'expo-sensors';
import { useEffect, useState } from 'react';
import { useWindowDimensions, type ViewStyle } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { platformOS } from './os';
import { quietly } from './quietly';

/** How the user holds the phone. In "LANDSCAPE-LEFT", the top of the phone points to the left. */
export type Orientation = 'PORTRAIT' | 'LANDSCAPE-LEFT';

const lock = (to: OrientationLock) => quietly(() => lockAsync(to), undefined);

export const lockToPortrait = (): Promise<void> => lock(OrientationLock.PORTRAIT_UP);

/**
 * Locks the screen in landscape, with the top of the phone on the left. `expo-screen-orientation` calls this
 * orientation "LANDSCAPE_RIGHT", because the bottom of the phone is then on the right.
 */
export const lockToLandscapeLeft = (): Promise<void> => lock(OrientationLock.LANDSCAPE_RIGHT);

/** Longest time in ms to wait until the system has turned the window. */
const TURN_MS = 1000;

/**
 * Locks the window in portrait. Returns true once the window is upright, and after a second in any case, because the
 * system ignores the lock on some tablets and in a split screen.
 */
export function useUprightWindow(): boolean {
  // The system reports the size of the window and the areas that system bars cover one after the other. Wait for both.
  const window = useWindowDimensions();
  const frame = useSafeAreaFrame();
  const [isTimeOver, setIsTimeOver] = useState(false);
  useEffect(() => {
    void lockToPortrait();
    const timer = setTimeout(() => setIsTimeOver(true), TURN_MS);
    return () => clearTimeout(timer);
  }, []);
  return isTimeOver || [window, frame].every(({ width, height }) => height >= width);
}

/** Sign of gravity in the accelerometer's measurements. Android and iOS report it with opposite signs. */
const DOWN = platformOS.isAndroid ? 1 : -1;

/**
 * Calls the listener when the user turns the phone, even if the screen's orientation is locked. Returns a function that
 * removes the listener.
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
 * Returns the style of a page that is shown in landscape. On phones, the system rotates the window, so the page simply
 * fills it. In browsers, the style rotates the page instead.
 */
export const useLandscapeStyle = (): ViewStyle => FILL;

const FILL: ViewStyle = { flex: 1 };
