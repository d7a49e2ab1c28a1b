import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';
import { useLatest } from '@/listeners/use_latest';
import { onBackButton } from '@/platform/back_button';
import { enterDialog } from './enter_dialog';

let openCount = 0;

/**
 * Returns true while any sheet or dialog is open. Check this before the app opens something by itself, because a screen
 * would appear behind the sheet, and an alert would interrupt the user.
 */
export const isDialogOpen = () => openCount > 0;

/**
 * While a dialog is open, keeps the focus of the keyboard and screen reader in it and handles Android's back button.
 */
export function useDialog(dialog: RefObject<View | null>, isOpen: boolean, onBack: () => void) {
  const back = useLatest(onBack);
  useEffect(() => {
    if (!isOpen) return;
    openCount += 1;
    const leaveDialog = enterDialog(dialog.current);
    const releaseBack = onBackButton(() => {
      back();
      return true;
    });
    return () => {
      openCount -= 1;
      releaseBack();
      leaveDialog();
    };
  }, [dialog, isOpen]);
}
