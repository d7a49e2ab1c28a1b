import { runInAction } from 'mobx';
import { Logger } from '@/services/logger';
import { biometricRecord } from './biometric_record';

type SignInStore = { setBiometryType(type: null): void; setUsers(users: []): void };

/** Turns off biometric sign-in for all users of this phone, and clears the list of users who have signed in. */
export function forgetBiometrics(authStore: SignInStore) {
  runInAction(() => {
    authStore.setBiometryType(null);
    authStore.setUsers([]);
  });
  biometricRecord.wipe().catch((error) => Logger.error('The biometric record was not deleted', error));
}
