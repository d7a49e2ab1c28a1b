import { Buffer } from 'buffer';
import type { DeviceApiKey } from '@/api/records/device_keys';
import { type SecureStoreOptions, secureStore } from '@/platform/secure_store';
import { i18n } from '@/translations';

const KEYCHAIN_CONFIG: SecureStoreOptions = {
  authenticationPrompt: { title: i18n.t('common:keychain_title') },
};

/** The JSON texts of the users' keys, by their names in small letters. */
export type StoredKeys = Record<string, string>;

/** What a parser says of a text quotes it, and this one is secret: a text that can't be read counts as absent. */
function parse<Value extends object>(text: string): Value | undefined {
  try {
    const value = JSON.parse(text);
    return typeof value === 'object' && value ? value : undefined;
  } catch {
    return undefined;
  }
}

/** An empty record is no record: writing one would ask for the finger. */
function write(keys: StoredKeys): Promise<void> {
  if (!Object.keys(keys).length) return secureStore.remove();
  return secureStore.write(Buffer.from(JSON.stringify(keys)).toString('base64'), KEYCHAIN_CONFIG);
}

/**
 * The phone's one secret record: for everybody who signs in here by biometrics the key by which the trading engine
 * knows them and this phone.
 */
export const biometricRecord = {
  /** Asks for the face or finger; rejects when the person refuses. */
  async read(): Promise<StoredKeys> {
    const secret = await secureStore.read(KEYCHAIN_CONFIG);
    return parse<StoredKeys>(Buffer.from(secret ?? '', 'base64').toString()) ?? {};
  },

  /** Adds a person's key or replaces it; the others keep theirs. */
  async add(userName: string, key: DeviceApiKey) {
    const keys = await biometricRecord.read();
    await write({ ...keys, [userName.toLowerCase()]: JSON.stringify(key) });
  },

  /** The others keep their keys. Whoever has just read the record hands it over, which saves a question. */
  async remove(userName: string, keys?: StoredKeys) {
    const { [userName.toLowerCase()]: _, ...others } = keys ?? (await biometricRecord.read());
    await write(others);
  },

  /** Forgets everybody's key, without a question. */
  wipe: () => secureStore.remove(),
};

export function findKey(keys: StoredKeys, userName: string): DeviceApiKey | undefined {
  const name = userName.toLowerCase();
  const key = parse<DeviceApiKey>((Object.hasOwn(keys, name) && keys[name]) || '');
  return key?.apiKey && key.apiSecret ? key : undefined;
}
