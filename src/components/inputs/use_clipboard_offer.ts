import { type RefObject, useEffect, useRef, useState } from 'react';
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

/** The page or the sheet with the field stands still by then. */
const SETTLED_MS = 450;

/**
 * Whether the clipboard holds a fitting text, as of the last return to the app or to the field. Then the keyboard makes
 * room for the offer; else the field gets the focus when it comes into sight.
 */
export function useClipboardOffer(
  field: RefObject<TextInput | null>,
  { fits, isWanted = true, onChange }: Options,
): boolean {
  const isActive = useAppState() === 'active';
  const [isOffered, setIsOffered] = useState(false);
  const isNew = useRef(true);

  const judge = useLatest((text: string) => {
    if (fits(text)) field.current?.blur();
    onChange?.();
    setIsOffered(fits(text));
    return fits(text);
  });
  const enterField = useLatest(() => field.current?.focus());
  useEffect(() => {
    if (!isWanted) {
      setIsOffered(false);
      isNew.current = true;
    }
    if (!isWanted || !isActive) return;
    let isLatest = true;
    let timer: ReturnType<typeof setTimeout>;
    void readClipboard().then((text) => {
      if (!isLatest) return;
      if (!judge(text) && isNew.current) timer = setTimeout(enterField, SETTLED_MS);
      isNew.current = false;
    });
    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [isWanted, isActive]);

  return isOffered;
}
