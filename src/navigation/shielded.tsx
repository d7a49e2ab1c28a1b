import { useIsFocused } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { Shield, TouchCover } from '@/components/overlays/shield';

/** A double tap that opens a screen, or comes back to it, presses nothing there. */
export const shielded = ({ children }: { children: ReactElement }) => (
  <>
    {children}
    <ScreenShield />
  </>
);

/** Up for as long as the screen is covered, or it would come too late when that ends. */
const ScreenShield = () => (useIsFocused() ? <Shield /> : <TouchCover />);
