import * as SecureStore from 'expo-secure-store';
import { platformOS } from './os';

export interface SecureStoreOptions {
  authenticationPrompt: { title: string };
}

const RECORD = 'biometric_sign_in';

const native = ({ authenticationPrompt }: SecureStoreOptions): SecureStore.SecureStoreOptions => ({
  keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
  requireAuthentication: true, // Only the biometrics that are enrolled when the record is written can unlock it.
  authenticationPrompt: authenticationPrompt.title,
});

/**
 * Stores the app's only secret record. It stays on this phone and becomes unreadable if the enrolled biometrics change.
 */
export const secureStore = {
  /** Asks for biometrics. Returns null if there is no readable record. Rejects if the user cancels. */
  read: (options: SecureStoreOptions): Promise<string | null> =>
    SecureStore.getItemAsync(RECORD, native(options)),

  /** Android asks for biometrics here as well. */
  async write(value: string, options: SecureStoreOptions): Promise<void> {
    // Delete the old record first. Otherwise, iOS asks for biometrics before it replaces the record, and can't replace
    // an unreadable one.
    if (platformOS.isIOS) await SecureStore.deleteItemAsync(RECORD);
    await SecureStore.setItemAsync(RECORD, value, native(options));
  },

  /** Deletes the record without asking for biometrics. */
  remove: (): Promise<void> => SecureStore.deleteItemAsync(RECORD),
};
