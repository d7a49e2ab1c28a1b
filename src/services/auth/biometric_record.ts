import { Buffer } from 'buffer';
import type { DeviceApiKey } from '@/api/records/device_keys';
import { type SecureStoreOptions, secureStore } from '@/platform/secure_store';
import { i18n } from '@/translations';

const KEYCHAIN_CONFIG: SecureStoreOptions = {
  authenticationPrompt: { title: i18n.t('common:keychain_title') },
};

/** The users' device keys as JSON text, by user name in lower case. */
export type StoredKeys = Record<string, string>;

/**
 * Returns undefined if the JSON is invalid. The parser's error is dropped, because its message quotes the secret text.
 */
function parse<Value extends object>(text: string): Value | undefined {
  try {
    const value = JSON.parse(text);
    return typeof value === 'object' && value ? value : undefined;
  } catch {
    return undefined;
  }
}

/** Writes the keys. Deletes the record if there are none, because writing would ask for biometrics. */
function write(keys: StoredKeys): Promise<void> {
  if (!Object.keys(keys).length) return secureStore.remove();
  return secureStore.write(Buffer.from(JSON.stringify(keys)).toString('base64'), KEYCHAIN_CONFIG);
}

/**
 * The phone's only secret record. It contains a device key for each user who signs in with biometrics. The trading
 * engine identifies the user and the phone by this key.
 */
export const biometricRecord = {
  /** Asks for biometrics. Rejects if the user refuses. */
  async read(): Promise<StoredKeys> {
    const secret = await secureStore.read(KEYCHAIN_CONFIG);
    return parse<StoredKeys>(Buffer.from(secret ?? '', 'base64').toString()) ?? {};
  },

  /** Adds or replaces the key of one user. Other users keep theirs. */
  async add(userName: string, key: DeviceApiKey) {
    const keys = await biometricRecord.read();
    await write({ ...keys, [userName.toLowerCase()]: JSON.stringify(key) });
  },

  /**
   * Removes the key of one user. Other users keep theirs. Pass `keys` if they have just been read, so that the user
   * isn't asked for biometrics again.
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
