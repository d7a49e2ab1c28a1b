import { device } from './device';
import { isNewerVersion } from './is_newer_version';
import { remoteFlags } from './remote_flags';

/**
 * Returns the latest version in the app store if it is newer than the running version. Otherwise, returns null. Reads
 * the latest version from a remote flag, because browsers can't call the API of Apple's store.
 */
export async function findNewerVersion(_country: string): Promise<string | null> {
  const version = remoteFlags.getText('androidStoreVersion');
  return isNewerVersion(version, device.appVersion) ? version : null;
}
