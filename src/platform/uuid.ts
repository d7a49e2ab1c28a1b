import { randomUUID } from 'expo-crypto';

/** A new random identifier (UUID version 4). Browsers and Node bring their own source; phones need Expo's. */
export const createUuid = (): string => globalThis.crypto?.randomUUID?.() ?? randomUUID();
