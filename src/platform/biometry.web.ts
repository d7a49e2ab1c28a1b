import type { Permission } from './permission';

export type BiometryType = 'FaceID' | 'TouchID' | 'Fingerprint';
export type BiometryResult = 'confirmed' | 'cancelled' | 'failed';

const TYPES: BiometryType[] = ['FaceID', 'TouchID', 'Fingerprint'];

/**
 * Returns the type of biometrics to simulate, which the page's URL contains, such as `?biometry=TouchID`. Returns null
 * if the URL contains none.
 */
export async function getBiometryType(): Promise<BiometryType | null> {
  const wanted = new URLSearchParams(location.search).get('biometry');
  return TYPES.find((type) => type === wanted) ?? null;
}

export const hasFaceId = async (): Promise<boolean> => false;
export const getFaceIdPermission = async (): Promise<Permission> => 'granted';
export const requestFaceIdPermission = async (_reason: string): Promise<Permission> => 'granted';
export const confirmWithBiometry = async (_reason: string): Promise<BiometryResult> => 'confirmed';
export const confirmsInDialog: boolean = true;
