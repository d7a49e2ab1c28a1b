import { type RefObject, useEffect, useState } from 'react';
import type { TextInput } from 'react-native';
import { useAppState } from '@/listeners/use_app_state';
import { readClipboard } from '@/platform/clipboard';
import { animateLayout } from '@/platform/layout_animation';

/** Whether there is text to paste, as of the last return to the app; then the keyboard makes room for the offer. */
export function useClipboardOffer(field: RefObject<TextInput | null>): boolean {
  const isActive = useAppState() === 'active';
  const [isOffered, setIsOffered] = useState(false);

  useEffect(() => {
    if (!isActive) return;
    let isLatest = true;
    readClipboard().then((text) => {
      if (!isLatest) return;
      if (text) field.current?.blur();
      animateLayout();
      setIsOffered(text !== '');
    });
    return () => {
      isLatest = false;
    };
  }, [isActive, field]);

  return isOffered;
}
