import { requireOptionalNativeModule } from 'expo';

const native = requireOptionalNativeModule<{ changed(): Promise<boolean> }>('BiometricSet');

/** Android: whether a fingerprint was added or all were removed since this was last asked. Elsewhere false. */
export const haveFingerprintsChanged = async (): Promise<boolean> => (await native?.changed()) ?? false;
