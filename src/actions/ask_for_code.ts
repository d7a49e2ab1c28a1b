import { when } from 'mobx';
import type { UtilsStore } from '@/stores/utils_store';

/** The person's two-factor code; nothing when they close the sheet. */
export const askForCode = (utilsStore: UtilsStore, /** Which the sheet names. */ purpose?: string) =>
  new Promise<string | undefined>((resolve) => {
    utilsStore.get2FACode(resolve, purpose);
    void when(
      () => !utilsStore.is2FAModalVisible,
      () => resolve(undefined), // a code has been handed over by then
    );
  });
