import { when } from 'mobx';
import type { UtilsStore } from '@/stores/utils_store';

/**
 * Opens a sheet for a two-factor code, which says what the code is for (`purpose`). Returns the code, or undefined if the
 * user closes the sheet.
 */
export const askForCode = (utilsStore: UtilsStore, purpose?: string) =>
  new Promise<string | undefined>((resolve) => {
    utilsStore.get2FACode(resolve, purpose);
    void when(
      () => !utilsStore.is2FAModalVisible,
      () => resolve(undefined), // this call has no effect if the user has already entered a code
    );
  });
