import { useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

/** For a field that gets the focus once its page or sheet stands still: sooner, the keyboard would disturb the motion. */
export function useFocusAfter(ms: number, isShown = true) {
  const field = useRef<TextInput>(null);
  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => field.current?.focus(), ms);
    return () => clearTimeout(timer);
  }, [ms, isShown]);
  return field;
}
