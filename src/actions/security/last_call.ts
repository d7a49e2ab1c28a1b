import { Logger } from '@/services/logger';
import { within } from '@/utils/within';

const PATIENCE_MS = 5000;

/**
 * For the revocation of device keys before a sign-out, which would take its token away. It gets a few seconds; a failure
 * is only reported, for the person can do nothing about it. Never rejects.
 */
export async function lastCall(revocation: Promise<unknown>) {
  const reported = revocation.catch((error) => Logger.error('The device keys were not revoked', error));
  await within(PATIENCE_MS, reported);
}
