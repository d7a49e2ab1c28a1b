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
 * Blocks touches while another screen covers this one, and for a moment afterwards, so that a double tap can't press
 * buttons on both.
 */
const ScreenShield = () => (useIsFocused() ? <Shield /> : <TouchBlocker />);
