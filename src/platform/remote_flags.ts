import { reportFlagsFetched } from './flag_changes';
import { servedFlags } from './served_flags';

type Sdk = typeof import('@react-native-firebase/remote-config');

/** Returns Firebase's remote configuration, or null if the Firebase library is missing, as in tests. */
function firebase() {
  try {
    const sdk: Sdk = require('@react-native-firebase/remote-config');
    return { sdk, config: sdk.getRemoteConfig() };
  } catch {
    return null;
  }
}

/** Feature flags that can be changed without releasing a new version of the app. A flag without a value is off. */
export const remoteFlags = {
  /** Sets the URL from which feature flags are fetched if the Firebase library is missing. */
  configure: (address: string): void => servedFlags.configure(address),

  /**
   * Fetches the feature flags, unless the cached flags are younger than `maxAge` ms. If fetching fails, returns false
   * and keeps the cached flags.
   */
  async refresh(maxAge: number): Promise<boolean> {
    const found = firebase();
    if (!found) return servedFlags.refresh(maxAge);
    try {
      found.config.settings = { ...found.config.settings, minimumFetchIntervalMillis: maxAge };
      await found.sdk.fetchAndActivate(found.config);
      reportFlagsFetched();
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
