import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';
import { platformOS } from './os';
import { quietly } from './quietly';

/**
 * Keys under which screen capture is currently prevented. The library calls the system only once per key. Each new
 * Android window needs its own call, and therefore its own key. An iPhone has one window: a second call could move the
 * protection to an open dialog.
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
