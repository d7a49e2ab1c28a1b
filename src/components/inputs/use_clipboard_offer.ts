import { type RefObject, useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useAppState } from '@/listeners/use_app_state';
import { useLatest } from '@/listeners/use_latest';
import { hasClipboardText } from '@/platform/clipboard';
import { hasFocusedField } from '@/platform/focused_field';

type Options = {
  /** Text of the field. Pasting is offered only while the field is empty. */
  code: string;
  /** False while the field isn't visible. */
  isWanted?: boolean;
  /** Called before the button for pasting appears or disappears. */
  onChange?: () => void;
};

/** Time in ms until the page or sheet on which the user enters a code has finished its opening animation. */
const SETTLED_MS = 450;

/**
 * Returns true while the button for pasting should be visible. It is visible if the clipboard contains text and the
 * field is empty. The clipboard is checked when the field appears and whenever the user returns to the app.
 */
export function useClipboardOffer(
  field: RefObject<TextInput | null>,
  { code, isWanted = true, onChange }: Options,
): boolean {
  const isActive = useAppState() === 'active';
  const [hasText, setHasText] = useState(false);
  const isFirstCheck = useRef(true);

  const updateOffer = useLatest((isThere: boolean) => {
    // Closes the keyboard to make room for the paste button.
    if (isThere && !code) field.current?.blur();
    onChange?.();
    setHasText(isThere);
  });
  const focusField = useLatest(() => {
    if (!hasFocusedField()) field.current?.focus();
  });
  useEffect(() => {
    if (!isWanted) {
      setHasText(false);
      isFirstCheck.current = true;
    }
    if (!isWanted || !isActive) return;
    let isLatest = true;
    let timer: ReturnType<typeof setTimeout>;
    // Checks only whether the clipboard contains text. Reading the text would make an iPhone ask for permission each
    // time.
    void hasClipboardText().then((isThere) => {
      if (!isLatest) return;
      updateOffer(isThere);
      // Opens the keyboard only if there is nothing to paste, because the keyboard would cover the paste button.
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
