import { useEffect } from 'react';
import { getAppState, onAppState } from '@/platform/app_state';
import { useLatest } from './use_latest';

/** Runs whenever the app comes back from the background. What only covers it, such as a call, doesn't count. */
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
