import { Logger } from '@/services/logger';
import { within } from '@/utils/within';

const TIMEOUT_MS = 5000;

/**
 * Waits a few seconds for a request that revokes device keys. Call it before signing out, because the request needs the
 * access token. A failure is only logged, since the user can't do anything about it. Never rejects.
 */
export async function waitForRevocation(revocation: Promise<unknown>) {
  const reported = revocation.catch((error) => Logger.error('Could not revoke the device keys', error));
  await within(TIMEOUT_MS, reported);
}
