import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

/**
 * Returns true once the screen has been visible for the given time. Use it for content that can follow the first frame.
 * That content is never rendered if the user leaves the screen earlier.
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
