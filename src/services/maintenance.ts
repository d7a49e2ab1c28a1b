import { FIREBASE_CONFIG, STORAGE_CONFIG } from '@/config/keys';

type Dependencies = {
  storage: { get(key: string): Promise<string | null>; set(key: string, value: string): Promise<void> };
  flags: { refresh(maxAge: number): Promise<boolean>; isOn(key: string): boolean };
};

/** Time in ms after which the remote feature flags must be fetched again. */
export const FLAGS_MAX_AGE = 360_000;

/**
 * Checks whether the exchange is closed for maintenance, and stores the result for the next start. `isOver` is true if
 * the exchange was closed at the previous check and is open now. The app must then restart. Returns null if the remote
 * feature flags can't be fetched.
 */
export async function checkMaintenance({ storage, flags }: Dependencies) {
  if (!(await flags.refresh(FLAGS_MAX_AGE))) return null;
  const key = STORAGE_CONFIG.IS_UNDER_MAINTENANCE;
  const wasClosed = (await storage.get(key).catch(() => null)) === 'true';
  const isClosed = flags.isOn(FIREBASE_CONFIG.IS_UNDER_MAINTENANCE);
  await storage.set(key, String(isClosed));
  return { isClosed, isOver: wasClosed && !isClosed };
}
