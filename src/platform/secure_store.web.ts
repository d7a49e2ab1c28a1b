import { i18n } from '@/translations';
import { alert } from './alert';

export interface SecureStoreOptions {
  authenticationPrompt: { title: string };
}

const RECORD = 'biometric_sign_in';

/** In place of the phone's question for a face or finger. */
const ask = (title: string) =>
  new Promise<void>((resolve, reject) =>
    alert(title, '', [
      {
        text: i18n.t('common:cancel'),
        style: 'cancel',
        onPress: () => reject(new Error('The person refused')),
      },
      { text: i18n.t('common:ok'), onPress: resolve },
    ]),
  );

/** For development only: the record lives until the browser's tab is closed. */
export const secureStore = {
  async read({ authenticationPrompt }: SecureStoreOptions): Promise<string | null> {
    const record = sessionStorage.getItem(RECORD);
    if (record) await ask(authenticationPrompt.title);
    return record;
  },
  write: async (value: string, _options: SecureStoreOptions): Promise<void> =>
    sessionStorage.setItem(RECORD, value),
  remove: async (): Promise<void> => sessionStorage.removeItem(RECORD),
};
