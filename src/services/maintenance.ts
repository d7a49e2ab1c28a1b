import { FIREBASE_CONFIG, STORAGE_CONFIG } from '@/config/keys';

type Outside = {
  storage: { get(key: string): Promise<string | null>; set(key: string, value: string): Promise<void> };
  flags: { refresh(maxAge: number): Promise<boolean>; isOn(key: string): boolean };
};

/** Remote flags may be this old. */
export const FLAGS_MAX_AGE = 360_000;

/**
 * Asks whether the exchange is closed, and remembers it for the next start. `isOver` says that it was closed when
 * last asked: the app must start anew. Without an answer there is no result, and what was known stays.
 */
export async function checkMaintenance({ storage, flags }: Outside) {
  if (!(await flags.refresh(FLAGS_MAX_AGE))) return null;
  const key = STORAGE_CONFIG.IS_UNDER_MAINTENANCE;
  const wasClosed = (await storage.get(key).catch(() => null)) === 'true';
  const isClosed = flags.isOn(FIREBASE_CONFIG.IS_UNDER_MAINTENANCE);
  await storage.set(key, String(isClosed));
  return { isClosed, isOver: wasClosed && !isClosed };
}
