import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';
import { useLatest } from '@/listeners/use_latest';
import { onBackButton } from '@/platform/back_button';
import { enterDialog } from './enter_dialog';

/**
 * While a dialog is open, keeps the focus of the keyboard and screen reader in it and handles Android's back button.
 */
export function useDialog(dialog: RefObject<View | null>, isOpen: boolean, onBack: () => void) {
  const back = useLatest(onBack);
  useEffect(() => {
    if (!isOpen) return;
    const leaveDialog = enterDialog(dialog.current);
    const releaseBack = onBackButton(() => {
      back();
      return true;
    });
    return () => {
      releaseBack();
      leaveDialog();
    };
  }, [dialog, isOpen]);
}
