import * as SecureStore from 'expo-secure-store';
import { platformOS } from './os';

export interface SecureStoreOptions {
  authenticationPrompt: { title: string };
}

const RECORD = 'biometric_sign_in';

const native = ({ authenticationPrompt }: SecureStoreOptions): SecureStore.SecureStoreOptions => ({
  keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
  // The sign-in record can be read only with the biometrics that were enrolled when it was written.
  requireAuthentication: true,
  authenticationPrompt: authenticationPrompt.title,
});

/**
 * Encrypted storage for the only secret record of the app, which is used for biometric sign-in. The record stays on
 * this phone and becomes unreadable if the enrolled biometrics change.
 */
export const secureStore = {
  /**
   * Returns the sign-in record after a biometric check, or null if no readable record exists. Rejects if the user
   * cancels the check.
   */
  read: (options: SecureStoreOptions): Promise<string | null> =>
    SecureStore.getItemAsync(RECORD, native(options)),

  /** Replaces the sign-in record. On Android, this requires a biometric check, as reading does. */
  async write(value: string, options: SecureStoreOptions): Promise<void> {
    // On iOS, delete the previous sign-in record first. Otherwise, iOS would require a biometric check before replacing
    // it, and couldn't replace a record that has become unreadable.
    if (platformOS.isIOS) await SecureStore.deleteItemAsync(RECORD);
    await SecureStore.setItemAsync(RECORD, value, native(options));
  },

  /** Deletes the sign-in record without a biometric check. */
  remove: (): Promise<void> => SecureStore.deleteItemAsync(RECORD),
};
