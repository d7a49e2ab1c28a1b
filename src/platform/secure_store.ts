import * as SecureStore from 'expo-secure-store';
import { platformOS } from './os';

/** What the phone shows while it checks the face or finger. */
export interface SecureStoreOptions {
  authenticationPrompt: { title: string };
}

const RECORD = 'biometric_sign_in';

const native = ({ authenticationPrompt }: SecureStoreOptions): SecureStore.SecureStoreOptions => ({
  keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
  requireAuthentication: true, // by the biometrics enrolled when the record is written
  authenticationPrompt: authenticationPrompt.title,
});

/** The app's one secret record. It stays on this phone and dies with a change of the enrolled biometrics. */
export const secureStore = {
  /** Asks for the face or finger. Null: no record, or a dead one. Rejects when the person refuses. */
  read: (options: SecureStoreOptions): Promise<string | null> =>
    SecureStore.getItemAsync(RECORD, native(options)),

  /** Android asks for the finger here too. */
  async write(value: string, options: SecureStoreOptions): Promise<void> {
    // iOS would ask before it replaces a record, and cannot replace a dead one
    if (platformOS.isIOS) await SecureStore.deleteItemAsync(RECORD);
    await SecureStore.setItemAsync(RECORD, value, native(options));
  },

  /** Never asks. */
  remove: (): Promise<void> => SecureStore.deleteItemAsync(RECORD),
};
