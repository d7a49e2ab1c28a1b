import { i18n } from '@/translations';
import { alert } from './alert';

export interface SecureStoreOptions {
  authenticationPrompt: { title: string };
}

const RECORD = 'biometric_sign_in';

/** Shows a dialog instead of the phone's biometric prompt. */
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

/** Keeps the record until the browser's tab is closed. For development only. */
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
