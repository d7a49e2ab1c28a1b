import { alert } from '@/platform/alert';
import { failureText } from '@/services/failure_text';
import type { AppStore } from '@/stores/app_store';
import { i18n, type TextKey } from '@/translations';

/** Sends a report of money that has not arrived, tells the outcome, and gives whether it got through. */
export async function reportDeposit(
  appStore: AppStore,
  send: () => Promise<unknown>,
  /** What the person reads when it did, and what follows. */
  { title, text, onRead }: { title?: TextKey; text: TextKey; onRead?: () => void },
): Promise<boolean> {
  const { userStore, utilsStore } = appStore;
  const { accountId } = userStore;
  utilsStore.setIsAppBlocked(true);
  try {
    await send();
    if (!appStore.isActive(accountId)) return false;
    const buttons = onRead && [{ text: i18n.t('common:ok'), onPress: onRead }];
    alert(title ? i18n.t(title) : '', i18n.t(text), buttons);
    return true;
  } catch (failure) {
    if (appStore.isActive(accountId)) alert('', i18n.t(failureText(failure)));
    return false;
  } finally {
    utilsStore.setIsAppBlocked(false);
  }
}
