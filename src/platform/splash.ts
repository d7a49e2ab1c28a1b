import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';
import { quietly } from './quietly';

/**
 * Prevents the splash screen from closing by itself when the app has loaded. It stays visible until `hideSplash` is
 * called.
 */
export async function keepSplash(): Promise<void> {
  await quietly(() => preventAutoHideAsync(), false);
}

export const hideSplash = (): Promise<void> => quietly(() => hideAsync(), undefined);
