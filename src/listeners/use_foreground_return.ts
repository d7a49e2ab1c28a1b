import { useEffect } from 'react';
import { getAppState, onAppState } from '@/platform/app_state';
import { useLatest } from './use_latest';

/**
 * Runs a function whenever the app returns from the background. Interruptions that only cover the app, such as a call,
 * don't count. Runs the function after the app has replaced an outdated connection, so that it can send requests.
 */
export function useForegroundReturn(onReturn: () => void) {
  const run = useLatest(onReturn);
  useEffect(() => {
    let last = getAppState();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stopListening = onAppState((state) => {
      if (state === 'active' && last === 'background') timer = setTimeout(run);
      last = state;
    });
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, []);
}
