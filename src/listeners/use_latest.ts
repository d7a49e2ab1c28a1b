import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * Returns a function that never changes and always calls the latest `run`. Use it in effects that must not restart on
 * every render. React's `useEffectEvent` has the same purpose, but inside `memo` and `observer` it keeps calling the
 * first function (React 19.2.3).
 */
export function useLatest<Arguments extends unknown[], Result>(
  run: (...args: Arguments) => Result,
): (...args: Arguments) => Result {
  const latest = useRef(run);
  useInsertionEffect(() => {
    latest.current = run;
  });
  return useCallback((...args) => latest.current(...args), []);
}
