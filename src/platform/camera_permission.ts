import { Camera } from 'expo-camera';
import { type Permission, readPermission } from './permission';
import { quietly } from './quietly';

export const getCameraPermission = (): Promise<Permission> =>
  quietly(async () => readPermission(await Camera.getCameraPermissionsAsync()), 'unavailable');

export const requestCameraPermission = (): Promise<Permission> =>
  quietly(async () => readPermission(await Camera.requestCameraPermissionsAsync()), 'unavailable');
