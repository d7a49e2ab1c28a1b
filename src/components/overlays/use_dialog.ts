import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';
import { useLatest } from '@/listeners/use_latest';
import { onBackButton } from '@/platform/back_button';
import { enterDialog } from './enter_dialog';

/** While it is open, a view holds the focus of keyboard and screen reader, and the back button is its own. */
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
