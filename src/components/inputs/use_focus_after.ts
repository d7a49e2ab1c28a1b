import { useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import { hasFocusedField } from '@/platform/focused_field';

/**
 * Returns a ref for a text field that receives focus after a delay. If the keyboard opened earlier, it would disturb
 * the animation of the page or sheet. If the user has already chosen another field, that field keeps the focus.
 */
export function useFocusAfter(ms: number, isShown = true) {
  const field = useRef<TextInput>(null);
  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => {
      if (!hasFocusedField()) field.current?.focus();
    }, ms);
    return () => clearTimeout(timer);
  }, [ms, isShown]);
  return field;
}
