import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';
import { platformOS } from './os';
import { quietly } from './quietly';

/**
 * Keys with which the app has blocked screenshots. The same keys are needed to allow screenshots again. The library
 * ignores a second call with the same key. On Android, each new window must be protected separately, and therefore
 * needs a new key. On iPhones, all calls share one key, because a second protection could move from the app's window to
 * an open dialog.
 */
const names: string[] = [];

export const preventScreenCapture = (): Promise<void> =>
  quietly(() => {
    const name = platformOS.isIOS ? 'app' : `window ${names.length}`;
    names.push(name);
    return preventScreenCaptureAsync(name);
  }, undefined);

export const allowScreenCapture = (): Promise<void> =>
  quietly(async () => {
    for (const name of names.splice(0)) await allowScreenCaptureAsync(name);
  }, undefined);
