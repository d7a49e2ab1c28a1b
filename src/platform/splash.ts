import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';
import { quietly } from './quietly';

/** Keeps the splash screen visible until `hideSplash` is called. Call it while the app loads. */
export async function keepSplash(): Promise<void> {
  await quietly(() => preventAutoHideAsync(), false);
}

export const hideSplash = (): Promise<void> => quietly(() => hideAsync(), undefined);
