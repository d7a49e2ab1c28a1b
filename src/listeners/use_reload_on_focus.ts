import { useCallback, useRef } from 'react';
import { useLatest } from './use_latest';
import { useReturnEffect } from './use_return_effect';

/**
 * Reloads data whenever the screen regains focus, when the app returns to the focused screen from the background, or
 * when `trigger` changes while the screen is focused. Doesn't load the data when the screen opens, because
 * `useAccountData` does that. Pass the `reload` function that `useAccountData` returns.
 */
export function useReloadOnFocus(reload: () => Promise<unknown>, trigger?: string) {
  const isFirst = useRef(true);
  // When the user switches accounts, `useAccountData` returns a new `reload` function and loads the data itself. Don't
  // load the data twice.
  const latest = useLatest(reload);
  // The effect doesn't use the value of `trigger`, but must run when this value changes.
  const reloadUnlessFirst = useCallback(() => {
    if (!isFirst.current) void latest();
    isFirst.current = false;
  }, [latest, trigger]);
  useReturnEffect(reloadUnlessFirst);
}
