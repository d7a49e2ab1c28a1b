import AsyncStorage from '@react-native-async-storage/async-storage';

/**
 * The phone's key-value store. It isn't encrypted, so never store secrets in it. `get` returns null for a missing key.
 */
export const storage = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  remove: (key: string): Promise<void> => AsyncStorage.removeItem(key),
};
