import { device } from './device';
import { isNewerVersion } from './is_newer_version';
import { platformOS } from './os';
import { remoteFlags } from './remote_flags';

// Apple answers questions about its store. Google does not: there the remote value tells.
async function getStoreVersion(country: string): Promise<string> {
  if (!platformOS.isIOS) return remoteFlags.getText('androidStoreVersion');
  const reply = await fetch(`https://itunes.apple.com/lookup?bundleId=${device.appId}&country=${country}`);
  const { results } = await reply.json();
  return results[0]?.version ?? '';
}

/** The version in the app store when it is newer than this one, else null. Rejects when the store is silent. */
export async function findNewerVersion(country: string): Promise<string | null> {
  const version = await getStoreVersion(country);
  return isNewerVersion(version, device.appVersion) ? version : null;
}
