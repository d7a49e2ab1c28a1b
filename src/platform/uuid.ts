import { randomUUID } from 'expo-crypto';

/**
 * Returns a random UUID (version 4). Uses the built-in generator of browsers and Node, and Expo's generator on phones.
 */
export const createUuid = (): string => globalThis.crypto?.randomUUID?.() ?? randomUUID();
