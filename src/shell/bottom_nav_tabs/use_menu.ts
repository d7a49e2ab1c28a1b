import { useState } from 'react';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

export type Menu = {
  isOpen: boolean;
  /** True while the cards of the menu are raised. All animations of the menu follow this value. */
  isUp: SharedValue<boolean>;
  open: () => void;
  close: () => void;
};

export function useMenu(): Menu {
  const [isOpen, setOpen] = useState(false);
  const isUp = useSharedValue(false);
  return {
    isOpen,
    isUp,
    // Shows the menu while its cards are still below the screen. `ActionMenu` sets `isUp` after its first render, which
    // makes the cards rise.
    open: () => setOpen(true),
    close: () => {
      isUp.set(false);
      setOpen(false);
    },
  };
}
