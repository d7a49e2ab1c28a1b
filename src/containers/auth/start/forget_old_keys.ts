import { platformOS } from '@/platform/os';
import { storage } from '@/platform/storage';
import { biometricRecord } from '@/services/auth/biometric_record';
import { Logger } from '@/services/logger';

/**
 * Deletes the keys for biometric sign-in if the app doesn't remember to which user they belong. On Android, the keys
 * can remain after all other data of the app is gone. If reading the stored data fails, keeps the keys.
 */
export async function forgetOldKeys() {
  if (!platformOS.isAndroid) return;
  try {
    const remembered = JSON.parse((await storage.get('auth')) ?? '{}');
    if (!remembered.userName) await biometricRecord.wipe();
  } catch (error) {
    Logger.log('Could not check the stored user, so the biometric record is kept', error);
  }
}
