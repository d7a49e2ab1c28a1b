import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';
import { quietly } from './quietly';

/** Keeps the splash screen up until it is hidden; call it while the app loads. */
export async function keepSplash(): Promise<void> {
  await quietly(() => preventAutoHideAsync(), false);
}

export const hideSplash = (): Promise<void> => quietly(() => hideAsync(), undefined);
