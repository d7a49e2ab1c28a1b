import { type RefObject, useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useAppState } from '@/listeners/use_app_state';
import { useLatest } from '@/listeners/use_latest';
import { hasClipboardText } from '@/platform/clipboard';

type Options = {
  /** Text of the field. Pasting is offered only while the field is empty. */
  code: string;
  /** False while the field isn't visible. */
  isWanted?: boolean;
  /** Called before the offer appears or disappears. */
  onChange?: () => void;
};

/** Time in ms until the page or sheet with the field has finished its opening animation. */
const SETTLED_MS = 450;

/**
 * Returns true if pasting should be offered, because the clipboard contained a text when the field appeared or the user
 * returned to the app. The keyboard then closes to make room for the offer. Without an offer, a field that has just
 * appeared gets the focus. The text itself is read only when the user pastes it. Otherwise, an iPhone would ask for
 * permission each time, and answering counts as a return to the app, which would cause the next question.
 */
export function useClipboardOffer(
  field: RefObject<TextInput | null>,
  { code, isWanted = true, onChange }: Options,
): boolean {
  const isActive = useAppState() === 'active';
  const [hasText, setHasText] = useState(false);
  const isFirstCheck = useRef(true);

  const updateOffer = useLatest((isThere: boolean) => {
    if (isThere && !code) field.current?.blur();
    onChange?.();
    setHasText(isThere);
  });
  const focusField = useLatest(() => field.current?.focus());
  useEffect(() => {
    if (!isWanted) {
      setHasText(false);
      isFirstCheck.current = true;
    }
    if (!isWanted || !isActive) return;
    let isLatest = true;
    let timer: ReturnType<typeof setTimeout>;
    void hasClipboardText().then((isThere) => {
      if (!isLatest) return;
      updateOffer(isThere);
      if (!isThere && isFirstCheck.current) timer = setTimeout(focusField, SETTLED_MS);
      isFirstCheck.current = false;
    });
    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [isWanted, isActive]);

  return hasText && !code;
}
