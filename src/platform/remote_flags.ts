import { servedFlags } from './served_flags';

type Sdk = typeof import('@react-native-firebase/remote-config');

/** Null where Firebase is missing, as in tests. */
function firebase() {
  try {
    const sdk: Sdk = require('@react-native-firebase/remote-config');
    return { sdk, config: sdk.getRemoteConfig() };
  } catch {
    return null;
  }
}

/** Flags that are switched from outside, without a new release. One without a value is off. */
export const remoteFlags = {
  /** Where the flags come from when there is no Firebase. */
  configure: (address: string): void => servedFlags.configure(address),

  /** Fetches the flags unless those at hand are younger than `maxAge` ms. False: the old ones stay. */
  async refresh(maxAge: number): Promise<boolean> {
    const found = firebase();
    if (!found) return servedFlags.refresh(maxAge);
    try {
      found.config.settings = { ...found.config.settings, minimumFetchIntervalMillis: maxAge };
      await found.sdk.fetchAndActivate(found.config);
      return true;
    } catch {
      return false;
    }
  },

  isOn(key: string): boolean {
    const found = firebase();
    return found ? found.sdk.getBoolean(found.config, key) : servedFlags.isOn(key);
  },

  getText(key: string): string {
    const found = firebase();
    return found ? found.sdk.getString(found.config, key) : servedFlags.getText(key);
  },
};
