import { useSyncExternalStore } from 'react';
import type { FIREBASE_CONFIG } from '@/config/keys';
import { onFlagsFetched } from '@/platform/flag_changes';
import { remoteFlags } from '@/platform/remote_flags';

type Flag = (typeof FIREBASE_CONFIG)[keyof typeof FIREBASE_CONFIG];

/**
 * Returns whether a feature flag is on. Renders again if the flag changes, for example when the flags finish loading.
 */
export const useRemoteFlag = (flag: Flag): boolean =>
  useSyncExternalStore(onFlagsFetched, () => remoteFlags.isOn(flag));
