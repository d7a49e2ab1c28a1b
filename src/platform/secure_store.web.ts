import { i18n } from '@/translations';
import { alert } from './alert';

export interface SecureStoreOptions {
  authenticationPrompt: { title: string };
}

const RECORD = 'biometric_sign_in';

/** Shows a dialog that simulates the phone's biometric prompt. Rejects if the user cancels. */
const confirmAccess = (title: string) =>
  new Promise<void>((resolve, reject) =>
    alert(title, '', [
      {
        text: i18n.t('common:cancel'),
        style: 'cancel',
        onPress: () => reject(new Error('The user cancelled the biometric prompt')),
      },
      { text: i18n.t('common:ok'), onPress: resolve },
    ]),
  );

/** Stores the record for biometric sign-in until the browser tab is closed. Not encrypted, and only for development. */
export const secureStore = {
  async read({ authenticationPrompt }: SecureStoreOptions): Promise<string | null> {
    const record = sessionStorage.getItem(RECORD);
    if (record) await confirmAccess(authenticationPrompt.title);
    return record;
  },
  write: async (value: string, _options: SecureStoreOptions): Promise<void> =>
    sessionStorage.setItem(RECORD, value),
  remove: async (): Promise<void> => sessionStorage.removeItem(RECORD),
};
