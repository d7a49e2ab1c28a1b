import { requireOptionalNativeModule } from 'expo';

const native = requireOptionalNativeModule<{ changed(): Promise<boolean> }>('BiometricSet');

/**
 * Returns true on Android if the user has added a fingerprint, or removed all fingerprints, since the previous call.
 * Always returns false on iOS and in browsers.
 */
export const haveFingerprintsChanged = async (): Promise<boolean> => (await native?.changed()) ?? false;
