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

/** Brings the app from the splash screen to what can be shown, and follows the exchange's maintenance. */
export function useStart() {
  const appState = useAppState();
  const [result, setResult] = useState<LoadResult>();
  const [isClosed, setIsClosed] = useState(false);

  const load = useCallback(async () => {
    const loaded = await webConfig.get();
    setResult((known) => (known === 'ready' ? known : loaded)); // an older attempt may fail later
    setTimeout(hideSplash, loaded === 'ready' ? SPLASH_MS : 0);
  }, []);

  useEffect(() => {
    void lockToPortrait();
    void load();
    void getNetwork(); // so that the answer is there when the session asks
  }, [load]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only an activation asks anew
  useEffect(() => {
    if (appState !== 'active') return;
    if (result === 'unreachable') void load();
    checkMaintenance({ storage, flags: remoteFlags })
      .then((answer) => {
        // the notice stays until the app has started anew
        if (answer?.isOver) restart();
        else if (answer) setIsClosed(answer.isClosed);
      })
      .catch(() => undefined); // the next activation asks again
  }, [appState]);

  const isUnderMaintenance = isClosed || result === 'maintenance';
  return { shown: isUnderMaintenance ? 'maintenance' : result, retry: load } as const;
}
