import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';
import { quietly } from './quietly';

/** The library tells the phone once for each name, but each new window has to be told. */
const told: string[] = [];

export const preventScreenCapture = (): Promise<void> =>
  quietly(() => {
    const name = `window ${told.length}`;
    told.push(name);
    return preventScreenCaptureAsync(name);
  }, undefined);

export const allowScreenCapture = (): Promise<void> =>
  quietly(async () => {
    for (const name of told.splice(0)) await allowScreenCaptureAsync(name);
  }, undefined);
