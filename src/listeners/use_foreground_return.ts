import { useEffect } from 'react';
import { getAppState, onAppState } from '@/platform/app_state';
import { useLatest } from './use_latest';

/**
 * Runs a function whenever the app returns from the background. Interruptions that only cover the app, such as a call,
 * don't count.
 */
export function useForegroundReturn(onReturn: () => void) {
  const run = useLatest(onReturn);
  useEffect(() => {
    let last = getAppState();
    return onAppState((state) => {
      if (state === 'active' && last === 'background') run();
      last = state;
    });
  }, []);
}
