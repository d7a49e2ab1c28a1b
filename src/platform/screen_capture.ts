import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';
import { platformOS } from './os';
import { quietly } from './quietly';

/**
 * Keys that were passed to the library to prevent screenshots. The library calls the system only once per key. On
 * Android, each new window needs a separate system call, and therefore a separate key. On iPhones, all calls share one
 * key, because a second system call could move the protection from the app's window to an open dialog.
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
