import { device } from './device';
import { isNewerVersion } from './is_newer_version';
import { platformOS } from './os';
import { remoteFlags } from './remote_flags';

/**
 * Returns the latest version in the app store. Apple's store has an API for this. Google's store has none, so Android
 * reads the version from a remote flag.
 */
async function getStoreVersion(country: string): Promise<string> {
  if (!platformOS.isIOS) return remoteFlags.getText('androidStoreVersion');
  const reply = await fetch(`https://itunes.apple.com/lookup?bundleId=${device.appId}&country=${country}`);
  const { results } = await reply.json();
  return results[0]?.version ?? '';
}

/**
 * Returns the latest version in the app store if it is newer than the installed version. Otherwise, returns null.
 * Rejects if the store doesn't respond.
 */
export async function findNewerVersion(country: string): Promise<string | null> {
  const version = await getStoreVersion(country);
  return isNewerVersion(version, device.appVersion) ? version : null;
}
