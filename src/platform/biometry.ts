import * as LocalAuthentication from 'expo-local-authentication';
import { platformOS } from './os';
import type { Permission } from './permission';
import { storage } from './storage';

export type BiometryType = 'FaceID' | 'TouchID' | 'Fingerprint';

const { FACIAL_RECOGNITION, FINGERPRINT } = LocalAuthentication.AuthenticationType;
const ASKED = 'face_id_asked';

/** Null: the phone has none, none is enrolled, or the app may not use it. */
export async function getBiometryType(): Promise<BiometryType | null> {
  if (!(await LocalAuthentication.isEnrolledAsync())) return null;
  const types = await LocalAuthentication.supportedAuthenticationTypesAsync();
  if (platformOS.isIOS) return types.includes(FACIAL_RECOGNITION) ? 'FaceID' : 'TouchID';
  return types.includes(FINGERPRINT) ? 'Fingerprint' : null;
}

/** iPhones ask once whether the app may use Face ID; Touch ID and Android's fingerprints need no permission. */
export async function getFaceIdPermission(): Promise<Permission> {
  const types = await LocalAuthentication.supportedAuthenticationTypesAsync();
  if (!platformOS.isIOS || !types.includes(FACIAL_RECOGNITION)) return 'granted';
  if (!(await LocalAuthentication.hasHardwareAsync())) return 'blocked'; // that is how iOS tells a refusal
  return (await storage.get(ASKED)) ? 'granted' : 'denied';
}

/** iOS has no question of its own for this: it asks when Face ID is first used. */
export async function requestFaceIdPermission(reason: string): Promise<Permission> {
  await LocalAuthentication.authenticateAsync({ promptMessage: reason, disableDeviceFallback: true });
  await storage.set(ASKED, 'true');
  return getFaceIdPermission();
}

/** Has the person show face or finger, or type the phone's passcode. False when refused or failed. */
export async function confirmWithBiometry(reason: string): Promise<boolean> {
  const answer = await LocalAuthentication.authenticateAsync({ promptMessage: reason, fallbackLabel: '' });
  return answer.success;
}

/** iPhones confirm an order by face or finger, where one is set up. Others ask in a dialog. */
export const confirmsInDialog: boolean = platformOS.isAndroid;
