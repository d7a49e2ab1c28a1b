/*
 * Reports the camera permission as granted without asking the browser for it.
 */
import type { Permission } from './permission';

export const getCameraPermission = async (): Promise<Permission> => 'granted';
export const requestCameraPermission = async (): Promise<Permission> => 'granted';
