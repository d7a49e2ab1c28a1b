import { useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';
import { useKeyboard } from '@/listeners/use_keyboard';

/**
 * Keeps the lower of the two amount fields visible while the user edits it. On small phones, the keyboard leaves room
 * for only one field.
 */
export function useLowerField() {
  const scroll = useRef<ScrollView>(null);
  const isFocused = useRef(false);
  const { keyboardHeight } = useKeyboard();

  const scrollToLowerField = () => {
    if (isFocused.current) scroll.current?.scrollToEnd();
  };
  useEffect(scrollToLowerField, [keyboardHeight]);

  return {
    scroll,
    onFocus() {
      isFocused.current = true;
      scrollToLowerField();
    },
    onBlur() {
      isFocused.current = false;
    },
  };
}
