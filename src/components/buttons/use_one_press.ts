import { useRef } from 'react';

const isPromise = (result: unknown): result is Promise<unknown> =>
  typeof (result as Promise<unknown> | undefined)?.finally === 'function';

/**
 * Returns a press handler that calls `onPress`. If `onPress` returns a promise, further presses are ignored until this
 * promise settles.
 */
export function useOnePress(onPress?: () => unknown): () => void {
  const isBusy = useRef(false);
  return () => {
    if (isBusy.current) return;
    const result = onPress?.();
    if (!isPromise(result)) return;
    isBusy.current = true;
    result.finally(() => {
      isBusy.current = false;
    });
  };
}
