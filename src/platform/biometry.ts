import * as LocalAuthentication from 'expo-local-authentication';
import { platformOS } from './os';
import type { Permission } from './permission';
import { storage } from './storage';

export type BiometryType = 'FaceID' | 'TouchID' | 'Fingerprint';
export type BiometryResult = 'confirmed' | 'cancelled' | 'failed';

const { FACIAL_RECOGNITION, FINGERPRINT } = LocalAuthentication.AuthenticationType;
const ALLOWED = 'face_id_allowed';

/** Returns true on iPhones with Face ID, even if no face is enrolled. */
export async function hasFaceId(): Promise<boolean> {
  const types = await LocalAuthentication.supportedAuthenticationTypesAsync();
  return platformOS.isIOS && types.includes(FACIAL_RECOGNITION);
}

/**
 * Returns the type of biometrics that the user has enrolled. Returns null if there are none, or if the app has no
 * permission to use them.
 */
export async function getBiometryType(): Promise<BiometryType | null> {
  if (!(await LocalAuthentication.isEnrolledAsync())) return null;
  if (platformOS.isIOS) return (await hasFaceId()) ? 'FaceID' : 'TouchID';
  const types = await LocalAuthentication.supportedAuthenticationTypesAsync();
  return types.includes(FINGERPRINT) ? 'Fingerprint' : null;
}

/**
 * Returns the app's permission to use Face ID. Without Face ID, returns "granted", because fingerprint sensors need no
 * permission.
 */
export async function getFaceIdPermission(): Promise<Permission> {
  if (!(await hasFaceId())) return 'granted';
  // If the user has denied permission for Face ID, iOS reports that the hardware is missing.
  if (!(await LocalAuthentication.hasHardwareAsync())) return 'blocked';
  return (await storage.get(ALLOWED)) ? 'granted' : 'denied';
}

/**
 * Requests permission to use Face ID by checking the user's face, because iOS shows its permission prompt only when an
 * app first uses Face ID. Only a successful check counts as permission, so a user who cancels is asked again next time.
 */
export async function requestFaceIdPermission(reason: string): Promise<Permission> {
  const answer = await LocalAuthentication.authenticateAsync({
    promptMessage: reason,
    disableDeviceFallback: true,
  });
  if (answer.success) await storage.set(ALLOWED, 'true');
  return getFaceIdPermission();
}

/** Asks the user to confirm an action with face, fingerprint or the phone's passcode. */
export async function confirmWithBiometry(reason: string): Promise<BiometryResult> {
  const answer = await LocalAuthentication.authenticateAsync({ promptMessage: reason, fallbackLabel: '' });
  if (answer.success) return 'confirmed';
  return answer.error === 'user_cancel' ? 'cancelled' : 'failed';
}

/** True if the user confirms orders in a dialog. iPhones use biometrics instead. */
export const confirmsInDialog: boolean = platformOS.isAndroid;
