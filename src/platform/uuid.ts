import { randomUUID } from 'expo-crypto';

/** Returns a random UUID (version 4). Browsers and Node have their own generator, phones use Expo's. */
export const createUuid = (): string => globalThis.crypto?.randomUUID?.() ?? randomUUID();
