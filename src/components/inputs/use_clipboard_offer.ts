import { type RefObject, useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useAppState } from '@/listeners/use_app_state';
import { useLatest } from '@/listeners/use_latest';
import { hasClipboardText } from '@/platform/clipboard';

type Options = {
  /** What the field holds: only an empty one takes what is pasted. */
  code: string;
  /** False while the field is out of sight. */
  isWanted?: boolean;
  /** Runs before an offer comes or goes. */
  onChange?: () => void;
};

/** The page or the sheet with the field stands still by then. */
const SETTLED_MS = 450;

/**
 * Whether to offer pasting: the clipboard held a text at the last return to the app or to the field. Then the keyboard
 * makes room for the offer; else the field gets the focus when it comes into sight. The text stays unread until the
 * person pastes it: an iPhone would ask them each time, and each answer is a return to the app.
 */
export function useClipboardOffer(
  field: RefObject<TextInput | null>,
  { code, isWanted = true, onChange }: Options,
): boolean {
  const isActive = useAppState() === 'active';
  const [hasText, setHasText] = useState(false);
  const isNew = useRef(true);

  const judge = useLatest((isThere: boolean) => {
    if (isThere && !code) field.current?.blur();
    onChange?.();
    setHasText(isThere);
  });
  const enterField = useLatest(() => field.current?.focus());
  useEffect(() => {
    if (!isWanted) {
      setHasText(false);
      isNew.current = true;
    }
    if (!isWanted || !isActive) return;
    let isLatest = true;
    let timer: ReturnType<typeof setTimeout>;
    void hasClipboardText().then((isThere) => {
      if (!isLatest) return;
      judge(isThere);
      if (!isThere && isNew.current) timer = setTimeout(enterField, SETTLED_MS);
      isNew.current = false;
    });
    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [isWanted, isActive]);

  return hasText && !code;
}
