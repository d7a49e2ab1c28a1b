export interface SecureStoreOptions {
  authenticationPrompt: { title: string };
}

const RECORD = 'biometric_sign_in';

/** For development only: the record lives until the browser's tab is closed. */
export const secureStore = {
  read: async (_options: SecureStoreOptions): Promise<string | null> => sessionStorage.getItem(RECORD),
  write: async (value: string, _options: SecureStoreOptions): Promise<void> =>
    sessionStorage.setItem(RECORD, value),
  remove: async (): Promise<void> => sessionStorage.removeItem(RECORD),
};
