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
 * Blocks touches for a moment after a screen has come to the front, and as long as another screen covers it. If the
 * touches were blocked only after the cover has gone, the second tap of a double tap could get through.
 */
const ScreenShield = () => (useIsFocused() ? <Shield /> : <TouchBlocker />);
