import * as LocalAuthentication from 'expo-local-authentication';
import { platformOS } from './os';
import type { Permission } from './permission';
import { storage } from './storage';

export type BiometryType = 'FaceID' | 'TouchID' | 'Fingerprint';
export type BiometryResult = 'confirmed' | 'cancelled' | 'failed';

const { FACIAL_RECOGNITION, FINGERPRINT } = LocalAuthentication.AuthenticationType;
const ALLOWED = 'face_id_allowed';

/** An iPhone with Face ID, whether or not a face is enrolled. */
export async function hasFaceId(): Promise<boolean> {
  const types = await LocalAuthentication.supportedAuthenticationTypesAsync();
  return platformOS.isIOS && types.includes(FACIAL_RECOGNITION);
}

/** Null: the phone has none, none is enrolled, or the app may not use it. */
export async function getBiometryType(): Promise<BiometryType | null> {
  if (!(await LocalAuthentication.isEnrolledAsync())) return null;
  if (platformOS.isIOS) return (await hasFaceId()) ? 'FaceID' : 'TouchID';
  const types = await LocalAuthentication.supportedAuthenticationTypesAsync();
  return types.includes(FINGERPRINT) ? 'Fingerprint' : null;
}

/** iPhones ask once whether the app may use Face ID; Touch ID and Android's fingerprints need no permission. */
export async function getFaceIdPermission(): Promise<Permission> {
  if (!(await hasFaceId())) return 'granted';
  if (!(await LocalAuthentication.hasHardwareAsync())) return 'blocked'; // that is how iOS tells a refusal
  return (await storage.get(ALLOWED)) ? 'granted' : 'denied';
}

/**
 * iOS has no question of its own for this: it asks when Face ID is first used. Only a face that was shown is a yes;
 * whoever turns away is asked again the next time.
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

/** iPhones confirm an order by face or finger, where one is set up. Others ask in a dialog. */
export const confirmsInDialog: boolean = platformOS.isAndroid;
