import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

/**
 * Becomes true when the screen has been in front for a while, and stays so. What may follow the first frame waits for
 * it, and isn't rendered at all if the user leaves the screen earlier.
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
