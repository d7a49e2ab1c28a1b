import { platformOS } from '@/platform/os';
import { storage } from '@/platform/storage';
import { biometricRecord } from '@/services/auth/biometric_record';
import { Logger } from '@/services/logger';

/**
 * Deletes the keys for biometric sign-in if the app no longer knows which user they belong to. On Android, these keys
 * can outlast the app's other data. Keeps the keys if the stored data can't be read.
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
