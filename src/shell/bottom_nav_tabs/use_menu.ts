import { useState } from 'react';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

export type Menu = {
  isOpen: boolean;
  /** All that moves with the menu follows this value, each part in its own way. */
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
    open: () => setOpen(true), // the menu rises once it is drawn
    close: () => {
      isUp.set(false);
      setOpen(false);
    },
  };
}
