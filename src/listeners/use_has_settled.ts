import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

/**
 * Returns true once the screen has been visible for the given time. Use this to delay content that isn't needed
 * immediately. If the user leaves the screen earlier, the app doesn't have to render this content.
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
