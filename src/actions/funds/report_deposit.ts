import { alert } from '@/platform/alert';
import type { AppStore } from '@/stores/app_store';
import { i18n, type TextKey } from '@/translations';
import { sendCovered } from '../requests/send_covered';

/** Sends a report of money that has not arrived, tells the outcome, and gives whether it got through. */
export async function reportDeposit(
  appStore: AppStore,
  send: () => Promise<unknown>,
  /** What the person reads when it did, and what follows. */
  { title, text, onRead }: { title?: TextKey; text: TextKey; onRead?: () => void },
): Promise<boolean> {
  const isDone = await sendCovered(appStore, send, { isUnseen: true });
  const buttons = onRead && [{ text: i18n.t('common:ok'), onPress: onRead }];
  if (isDone) alert(title ? i18n.t(title) : '', i18n.t(text), buttons);
  return isDone;
}
