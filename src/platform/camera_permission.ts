/*
 * Reads or requests the camera permission through Expo and converts the answer with
 * `parsePermission`, giving `quietly` "unavailable" as the fallback.
 */
import { Camera } from 'expo-camera';
import { type Permission, parsePermission } from './permission';
import { quietly } from './quietly';

export const getCameraPermission = (): Promise<Permission> =>
  quietly(async () => parsePermission(await Camera.getCameraPermissionsAsync()), 'unavailable');

export const requestCameraPermission = (): Promise<Permission> =>
  quietly(async () => parsePermission(await Camera.requestCameraPermissionsAsync()), 'unavailable');
