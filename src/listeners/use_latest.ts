import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * A function that stays the same and always runs the one given last: for effects that must not start anew with every
 * render. React's `useEffectEvent` would do it, but inside `memo` and `observer` it keeps the first one (19.2.3).
 */
export function useLatest<Arguments extends unknown[], Result>(
  run: (...given: Arguments) => Result,
): (...given: Arguments) => Result {
  const latest = useRef(run);
  useInsertionEffect(() => {
    latest.current = run;
  });
  return useCallback((...given) => latest.current(...given), []);
}
