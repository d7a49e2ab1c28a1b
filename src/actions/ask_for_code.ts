import { when } from 'mobx';
import type { UtilsStore } from '@/stores/utils_store';

/**
 * Opens a sheet that asks for a two-factor code. The sheet shows `purpose`, which says what the code is for. Returns
 * the code, or undefined if the user closes the sheet.
 */
export const askForCode = (utilsStore: UtilsStore, purpose?: string) =>
  new Promise<string | undefined>((resolve) => {
    utilsStore.get2FACode(resolve, purpose);
    // Resolve with undefined when the sheet for the two-factor code closes. This has no effect if the user has entered
    // a code, because the promise has already resolved with the code.
    void when(
      () => !utilsStore.is2FAModalVisible,
      () => resolve(undefined),
    );
  });
