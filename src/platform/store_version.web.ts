import { device } from './device';
import { isNewerVersion } from './is_newer_version';
import { remoteFlags } from './remote_flags';

/** Returns the version in the remote flag if it is newer than the app's. Browsers can't call Apple's API. */
export async function findNewerVersion(_country: string): Promise<string | null> {
  const version = remoteFlags.getText('androidStoreVersion');
  return isNewerVersion(version, device.appVersion) ? version : null;
}
