import { platformOS } from '@/platform/os';
import { storage } from '@/platform/storage';
import { biometricRecord } from '@/services/auth/biometric_record';
import { Logger } from '@/services/logger';

/**
 * Keys for sign-in by biometrics must not outlive the memory of whom they are for, as on an Android phone they could.
 * A memory that can't be read says nothing about who signs in here: then they stay.
 */
export async function forgetOldKeys() {
  if (!platformOS.isAndroid) return;
  try {
    const remembered = JSON.parse((await storage.get('auth')) ?? '{}');
    if (!remembered.userName) await biometricRecord.wipe();
  } catch (error) {
    Logger.log('The biometric record stays', error);
  }
}
