import { device } from './device';
import { isNewerVersion } from './is_newer_version';
import { platformOS } from './os';
import { remoteFlags } from './remote_flags';

// Apple's store has an API for the latest version. Google's has none, so Android uses a remote flag.
async function getStoreVersion(country: string): Promise<string> {
  if (!platformOS.isIOS) return remoteFlags.getText('androidStoreVersion');
  const reply = await fetch(`https://itunes.apple.com/lookup?bundleId=${device.appId}&country=${country}`);
  const { results } = await reply.json();
  return results[0]?.version ?? '';
}

/**
 * Returns the version in the app store if it is newer than the installed one, or null. Rejects if the store doesn't
 * respond.
 */
export async function findNewerVersion(country: string): Promise<string | null> {
  const version = await getStoreVersion(country);
  return isNewerVersion(version, device.appVersion) ? version : null;
}
