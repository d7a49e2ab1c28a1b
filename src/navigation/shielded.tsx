import { useIsFocused } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { Shield, TouchBlocker } from '@/components/overlays/shield';

/**
 * Screen layout that blocks touches for a moment when a screen appears. The second tap of a double tap can't press
 * anything there.
 */
export const shielded = ({ children }: { children: ReactElement }) => (
  <>
    {children}
    <ScreenShield />
  </>
);

/**
 * Blocks touches even while another screen covers this one. A shield that appeared only afterwards would be too late.
 */
const ScreenShield = () => (useIsFocused() ? <Shield /> : <TouchBlocker />);
