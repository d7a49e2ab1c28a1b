import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

/**
 * Runs the `reload` of `useReading` whenever the screen comes back to the front, and there when `news` changes. The first
 * reading comes by itself.
 */
export function useReloadOnFocus(reload: () => Promise<unknown>, news?: string) {
  const isFirst = useRef(true);
  // news is a reason to read, not read itself
  const renew = useCallback(() => {
    if (!isFirst.current) void reload();
    isFirst.current = false;
  }, [reload, news]);
  useFocusEffect(renew);
}
