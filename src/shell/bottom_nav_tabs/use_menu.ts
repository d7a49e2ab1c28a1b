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
    open: () => setOpen(true), // `ActionMenu` sets `isUp` once it has been rendered.
    close: () => {
      isUp.set(false);
      setOpen(false);
    },
  };
}
