import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

/**
 * Reloads data whenever the screen gets the focus again, and when `trigger` changes while the screen has the focus.
 * Pass the `reload` of `useAccountData`, which loads the data for the first time by itself.
 */
export function useReloadOnFocus(reload: () => Promise<unknown>, trigger?: string) {
  const isFirst = useRef(true);
  // A change of `trigger` causes a reload. The value itself isn't needed.
  const reloadUnlessFirst = useCallback(() => {
    if (!isFirst.current) void reload();
    isFirst.current = false;
  }, [reload, trigger]);
  useFocusEffect(reloadUnlessFirst);
}
