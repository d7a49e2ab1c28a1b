import { useIsFocused } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { Shield } from '@/components/overlays/shield';

/** Screen layout that protects each screen from impatient taps when it appears, and when the user returns to it. */
export const shielded = ({ children }: { children: ReactElement }) => (
  <>
    {children}
    <ScreenShield />
  </>
);

const ScreenShield = () => <Shield key={String(useIsFocused())} />;
