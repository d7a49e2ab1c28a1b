import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { Accelerometer } from 'expo-sensors';
import type { ViewStyle } from 'react-native';
import { platformOS } from './os';
import { quietly } from './quietly';

/** How the phone is held; "LANDSCAPE-LEFT" is with its top to the left. */
export type Turn = 'PORTRAIT' | 'LANDSCAPE-LEFT';

const lock = (to: OrientationLock) => quietly(() => lockAsync(to), undefined);

export const lockToPortrait = (): Promise<void> => lock(OrientationLock.PORTRAIT_UP);

// The lock is named after the side of the screen's lower edge, the turn after that of the phone's top.
export const lockToLandscapeLeft = (): Promise<void> => lock(OrientationLock.LANDSCAPE_RIGHT);

// Both systems measure in units of gravity, with opposite signs.
const DOWN = platformOS.isAndroid ? 1 : -1;

/** Reports turns of the phone, also while the screen is locked. Returns its release. */
export function onTurn(listener: (turn: Turn) => void): () => void {
  let last: Turn | undefined;
  let isKnown = false; // how the phone is held at first is no turn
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

/** How a page lies in the window while the phone is locked to its side: the phone has turned the window itself. */
export const useSidewaysStyle = (): ViewStyle => FILL;

const FILL: ViewStyle = { flex: 1 };
