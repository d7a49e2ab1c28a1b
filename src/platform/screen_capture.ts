import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';
import { platformOS } from './os';
import { quietly } from './quietly';

/**
 * Keys with which the app has blocked screenshots. The same keys are needed to allow screenshots again. On Android,
 * each window needs its own key. On iPhones, one key covers the whole app.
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
