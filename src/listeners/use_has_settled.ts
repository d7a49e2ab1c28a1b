import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

/**
 * Returns true once the screen has been visible for the given time. Use this for content that may appear after the
 * first frame. If the user leaves the screen earlier, this content is never rendered.
 */
export function useHasSettled(ms: number): boolean {
  const isFocused = useIsFocused();
  const [hasSettled, setHasSettled] = useState(false);
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => setHasSettled(true), ms);
    return () => clearTimeout(timer);
  }, [isFocused, ms]);
  return hasSettled;
}
