import { useCallback, useEffect, useState } from 'react';
import { getNetwork } from '@/platform/network';
import { remoteFlags } from '@/platform/remote_flags';
import { restart } from '@/platform/restart';
import { retryDelay, startRetryTimer } from '@/platform/retry_timer';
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
  const [failures, setFailures] = useState(0);
  const [isClosed, setIsClosed] = useState(false);

  const load = useCallback(async () => {
    const loaded = await webConfig.get();
    // Keep showing the app if an earlier request for the configuration fails after a later one has succeeded.
    setResult((last) => (last === 'ready' ? last : loaded));
    if (loaded === 'unreachable') setFailures((count) => count + 1);
    setTimeout(hideSplash, loaded === 'ready' ? SPLASH_MS : 0);
  }, []);

  useEffect(() => {
    void load();
    void getNetwork(); // Requests the network state early, so that it is known when the session needs it.
  }, [load]);

  useEffect(() => {
    if (result === 'unreachable') return startRetryTimer(retryDelay(failures), load);
  }, [result, failures, load]);

  useEffect(() => {
    if (appState !== 'active') return;
    let cancelRetry = () => {};
    let isCurrent = true;
    const check = async (attempt = 1) => {
      const maintenance = await checkMaintenance({ storage, flags: remoteFlags }).catch(() => null);
      // Restarts the app once the maintenance is over, because an app that starts during maintenance loads no
      // configuration.
      if (maintenance?.isOver) restart();
      else if (maintenance) setIsClosed(maintenance.isClosed);
      else if (isCurrent) cancelRetry = startRetryTimer(retryDelay(attempt), () => check(attempt + 1));
    };
    void check();
    return () => {
      isCurrent = false;
      cancelRetry();
    };
  }, [appState]);

  const isUnderMaintenance = isClosed || result === 'maintenance';
  return { shown: isUnderMaintenance ? 'maintenance' : result, retry: load } as const;
}
