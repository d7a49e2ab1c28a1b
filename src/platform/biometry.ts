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

/** Returns null if the phone has no biometrics, none are enrolled, or the app has no permission to use them. */
export async function getBiometryType(): Promise<BiometryType | null> {
  if (!(await LocalAuthentication.isEnrolledAsync())) return null;
  if (platformOS.isIOS) return (await hasFaceId()) ? 'FaceID' : 'TouchID';
  const types = await LocalAuthentication.supportedAuthenticationTypesAsync();
  return types.includes(FINGERPRINT) ? 'Fingerprint' : null;
}

/** Returns the permission for Face ID. Touch ID and Android's fingerprint sensors need none. */
export async function getFaceIdPermission(): Promise<Permission> {
  if (!(await hasFaceId())) return 'granted';
  if (!(await LocalAuthentication.hasHardwareAsync())) return 'blocked'; // iOS reports missing hardware if the user denied Face ID.
  return (await storage.get(ALLOWED)) ? 'granted' : 'denied';
}

/**
 * Requests permission for Face ID. iOS has no separate request: it shows the prompt when the app first uses Face ID.
 * Only a successful check counts as permission, so that a user who cancels is asked again next time.
 */
export async function requestFaceIdPermission(reason: string): Promise<Permission> {
  const answer = await LocalAuthentication.authenticateAsync({
    promptMessage: reason,
    disableDeviceFallback: true,
  });
  if (answer.success) await storage.set(ALLOWED, 'true');
  return getFaceIdPermission();
}

/** Asks for face, finger or the phone's passcode. */
export async function confirmWithBiometry(reason: string): Promise<BiometryResult> {
  const answer = await LocalAuthentication.authenticateAsync({ promptMessage: reason, fallbackLabel: '' });
  if (answer.success) return 'confirmed';
  return answer.error === 'user_cancel' ? 'cancelled' : 'failed';
}

/** True if the app confirms orders in a dialog. iPhones use biometrics instead if the user has enrolled them. */
export const confirmsInDialog: boolean = platformOS.isAndroid;
