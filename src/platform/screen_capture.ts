import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';
import { platformOS } from './os';
import { quietly } from './quietly';

/**
 * The names under which capture is prevented. The library calls the system once for each name. Each new Android window
 * needs its own call. An iPhone keeps its one window, and another call could move the protection to an open dialog.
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
