import { when } from 'mobx';
import type { UtilsStore } from '@/stores/utils_store';

/** The person's two-factor code; nothing when they close the sheet. */
export const askForCode = (utilsStore: UtilsStore) =>
  new Promise<string | undefined>((resolve) => {
    utilsStore.get2FACode(resolve);
    void when(
      () => !utilsStore.is2FAModalVisible,
      () => resolve(undefined), // a code has been handed over by then
    );
  });
