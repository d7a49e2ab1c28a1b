import { alert } from '@/platform/alert';
import type { AppStore } from '@/stores/app_store';
import { i18n, type TextKey } from '@/translations';
import { sendWithLoader } from '../requests/send_with_loader';

/** Reports a deposit that hasn't arrived, and shows the outcome. Returns true if the report was submitted. */
export async function reportDeposit(
  appStore: AppStore,
  send: () => Promise<unknown>,
  /** Dialog that tells the user that the report was submitted. */
  { title, text, onClose }: { title?: TextKey; text: TextKey; onClose?: () => void },
): Promise<boolean> {
  const isDone = await sendWithLoader(appStore, send, { isInvisible: true });
  const buttons = onClose && [{ text: i18n.t('common:ok'), onPress: onClose }];
  if (isDone) alert(title ? i18n.t(title) : '', i18n.t(text), buttons);
  return isDone;
}
