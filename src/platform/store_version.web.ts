import { device } from './device';
import { isNewerVersion } from './is_newer_version';
import { remoteFlags } from './remote_flags';

/** Browsers may not ask Apple: the remote value tells for both systems. */
export async function findNewerVersion(_country: string): Promise<string | null> {
  const version = remoteFlags.getText('androidStoreVersion');
  return isNewerVersion(version, device.appVersion) ? version : null;
}
