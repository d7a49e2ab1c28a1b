import { type RefObject, useEffect, useState } from 'react';
import type { TextInput } from 'react-native';
import { useAppState } from '@/listeners/use_app_state';
import { useLatest } from '@/listeners/use_latest';
import { readClipboard } from '@/platform/clipboard';

type Options = {
  fits: (text: string) => boolean;
  /** False while the field is out of sight. */
  isWanted?: boolean;
  /** Runs before an offer comes or goes. */
  onChange?: () => void;
};

/**
 * Whether the clipboard holds a fitting text, as of the last return to the app or to the field. Then the keyboard makes
 * room for the offer.
 */
export function useClipboardOffer(
  field: RefObject<TextInput | null>,
  { fits, isWanted = true, onChange }: Options,
): boolean {
  const isActive = useAppState() === 'active';
  const [isOffered, setIsOffered] = useState(false);

  const judge = useLatest((text: string) => {
    if (fits(text)) field.current?.blur();
    onChange?.();
    setIsOffered(fits(text));
  });
  useEffect(() => {
    if (!isWanted) setIsOffered(false);
    if (!isWanted || !isActive) return;
    let isLatest = true;
    void readClipboard().then((text) => {
      if (isLatest) judge(text);
    });
    return () => {
      isLatest = false;
    };
  }, [isWanted, isActive]);

  return isOffered;
}
