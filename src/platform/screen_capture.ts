import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';
import { quietly } from './quietly';

export const preventScreenCapture = (): Promise<void> =>
  quietly(() => preventScreenCaptureAsync(), undefined);
export const allowScreenCapture = (): Promise<void> => quietly(() => allowScreenCaptureAsync(), undefined);
