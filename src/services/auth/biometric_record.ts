import { Buffer } from 'buffer';
import type { DeviceApiKey } from '@/api/records/device_keys';
import { type SecureStoreOptions, secureStore } from '@/platform/secure_store';
import { i18n } from '@/translations';

const KEYCHAIN_CONFIG: SecureStoreOptions = {
  authenticationPrompt: { title: i18n.t('common:keychain_title') },
};

/** Device keys by user name. User names are in lower case, and each key is a JSON string. */
export type StoredKeys = Record<string, string>;

/**
 * Parses a JSON string that contains secrets. Returns undefined if the string is invalid. Hides the parser's error,
 * because its message quotes the string.
 */
function parse<Value extends object>(text: string): Value | undefined {
  try {
    const value = JSON.parse(text);
    return typeof value === 'object' && value ? value : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Stores the device keys. If no keys are left, deletes the record instead, because deleting doesn't ask for biometrics.
 */
function write(keys: StoredKeys): Promise<void> {
  if (!Object.keys(keys).length) return secureStore.remove();
  return secureStore.write(Buffer.from(JSON.stringify(keys)).toString('base64'), KEYCHAIN_CONFIG);
}

/**
 * The only record in the phone's secure storage. It contains a device key for each user who has enabled biometric
 * sign-in. The trading engine identifies the user and the phone by this key.
 */
export const biometricRecord = {
  /** Reads the device keys after a biometric prompt. Rejects if the user refuses. */
  async read(): Promise<StoredKeys> {
    const secret = await secureStore.read(KEYCHAIN_CONFIG);
    return parse<StoredKeys>(Buffer.from(secret ?? '', 'base64').toString()) ?? {};
  },

  /** Adds or replaces one user's device key. Other users keep their keys. */
  async add(userName: string, key: DeviceApiKey) {
    const keys = await biometricRecord.read();
    await write({ ...keys, [userName.toLowerCase()]: JSON.stringify(key) });
  },

  /**
   * Removes one user's device key. Other users keep their keys. Pass `keys` if they have just been read, so that the
   * user isn't asked for biometrics again.
   */
  async remove(userName: string, keys?: StoredKeys) {
    const { [userName.toLowerCase()]: _, ...others } = keys ?? (await biometricRecord.read());
    await write(others);
  },

  /** Deletes the keys of all users without asking for biometrics. */
  wipe: () => secureStore.remove(),
};

export function findKey(keys: StoredKeys, userName: string): DeviceApiKey | undefined {
  const name = userName.toLowerCase();
  const key = parse<DeviceApiKey>((Object.hasOwn(keys, name) && keys[name]) || '');
  return key?.apiKey && key.apiSecret ? key : undefined;
}
