import { useState } from 'react';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

export type Menu = {
  isOpen: boolean;
  /** True while the menu is raised. All animations of the menu follow this value. */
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
    // Doesn't set `isUp` yet. `ActionMenu` does this after its first render, so that the cards can rise from below.
    open: () => setOpen(true),
    close: () => {
      isUp.set(false);
      setOpen(false);
    },
  };
}
