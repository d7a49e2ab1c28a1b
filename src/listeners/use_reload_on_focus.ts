import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

/**
 * Reloads data whenever the screen regains focus, or when `trigger` changes while the screen is focused. Doesn't load
 * the data when the screen opens, because `useAccountData` does that. Pass the `reload` function that `useAccountData`
 * returns.
 */
export function useReloadOnFocus(reload: () => Promise<unknown>, trigger?: string) {
  const isFirst = useRef(true);
  // The effect doesn't use the value of `trigger`, but must run when this value changes.
  const reloadUnlessFirst = useCallback(() => {
    if (!isFirst.current) void reload();
    isFirst.current = false;
  }, [reload, trigger]);
  useFocusEffect(reloadUnlessFirst);
}
