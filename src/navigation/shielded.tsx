import { useIsFocused } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { Shield, TouchBlocker } from '@/components/overlays/shield';

/**
 * Screen layout that blocks touches for a moment when a screen appears. Otherwise, the second tap of a double tap could
 * press a button on the new screen.
 */
export const shielded = ({ children }: { children: ReactElement }) => (
  <>
    {children}
    <ScreenShield />
  </>
);

/**
 * Blocks touches while another screen covers this one, and for a moment after this screen has come to the front.
 * Without the first rule, the second tap of a double tap that closes the upper screen could press a button on this one.
 */
const ScreenShield = () => (useIsFocused() ? <Shield /> : <TouchBlocker />);
