import { requireOptionalNativeModule } from 'expo';

const native = requireOptionalNativeModule<{ changed(): Promise<boolean> }>('BiometricSet');

/**
 * Returns true on Android if a fingerprint was added, or all were removed, since the previous call. Always false on
 * other systems.
 */
export const haveFingerprintsChanged = async (): Promise<boolean> => (await native?.changed()) ?? false;
