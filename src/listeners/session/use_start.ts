import { useCallback, useEffect, useState } from 'react';
import { getNetwork } from '@/platform/network';
import { lockToPortrait } from '@/platform/orientation';
import { remoteFlags } from '@/platform/remote_flags';
import { restart } from '@/platform/restart';
import { hideSplash } from '@/platform/splash';
import { storage } from '@/platform/storage';
import { checkMaintenance } from '@/services/maintenance';
import { webConfig } from '@/services/prefetch';
import type { LoadResult } from '@/services/web_config_loader';
import { useAppState } from '../use_app_state';

const SPLASH_MS = 200;

/**
 * Loads the exchange's configuration during the splash screen, and checks for maintenance. Returns what the app should
 * show.
 */
export function useStart() {
  const appState = useAppState();
  const [result, setResult] = useState<LoadResult>();
  const [isClosed, setIsClosed] = useState(false);

  const load = useCallback(async () => {
    const loaded = await webConfig.get();
    setResult((last) => (last === 'ready' ? last : loaded)); // an earlier attempt may still fail
    setTimeout(hideSplash, loaded === 'ready' ? SPLASH_MS : 0);
  }, []);

  useEffect(() => {
    void lockToPortrait();
    void load();
    void getNetwork(); // so that the network state is known when the session needs it
  }, [load]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a return to the foreground triggers a check
  useEffect(() => {
    if (appState !== 'active') return;
    if (result === 'unreachable') void load();
    checkMaintenance({ storage, flags: remoteFlags })
      .then((maintenance) => {
        // The maintenance notice stays until the app has restarted.
        if (maintenance?.isOver) restart();
        else if (maintenance) setIsClosed(maintenance.isClosed);
      })
      .catch(() => undefined); // the next return to the foreground checks again
  }, [appState]);

  const isUnderMaintenance = isClosed || result === 'maintenance';
  return { shown: isUnderMaintenance ? 'maintenance' : result, retry: load } as const;
}
