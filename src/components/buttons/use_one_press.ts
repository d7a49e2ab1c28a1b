import { useRef } from 'react';

const isRunning = (answer: unknown): answer is Promise<unknown> =>
  typeof (answer as Promise<unknown> | undefined)?.finally === 'function';

/** A press handler that takes no second press until the promise of the first has settled. */
export function useOnePress(onPress?: () => unknown): () => void {
  const isBusy = useRef(false);
  return () => {
    if (isBusy.current) return;
    const answer = onPress?.();
    if (!isRunning(answer)) return;
    isBusy.current = true;
    answer.finally(() => {
      isBusy.current = false;
    });
  };
}
