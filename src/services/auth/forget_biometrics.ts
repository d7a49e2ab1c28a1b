import { runInAction } from 'mobx';
import { Logger } from '@/services/logger';
import { biometricRecord } from './biometric_record';

type SignInStore = { setBiometryType(type: null): void; setUsers(users: []): void };

/** Ends sign-in by biometrics for everybody on this phone, and forgets who has signed in here. */
export function forgetBiometrics(authStore: SignInStore) {
  runInAction(() => {
    authStore.setBiometryType(null);
    authStore.setUsers([]);
  });
  biometricRecord.wipe().catch((error) => Logger.error('The biometric record is still there', error));
}
