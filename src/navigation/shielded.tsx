import { useIsFocused } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { Shield, TouchBlocker } from '@/components/overlays/shield';

/**
 * Screen layout that ignores the repeated taps of an impatient user when a screen appears, or when the user returns to
 * it. Otherwise, these taps could press a button that the user hasn't seen yet.
 */
export const shielded = ({ children }: { children: ReactElement }) => (
  <>
    {children}
    <ScreenShield />
  </>
);

/**
 * Ignores impatient taps on a screen that has just appeared. Blocks all touches on a screen that is closing or covered
 * by another screen, so that two quick taps don't open two screens.
 */
const ScreenShield = () => (useIsFocused() ? <Shield /> : <TouchBlocker />);
