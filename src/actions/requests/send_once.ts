import { alert } from '@/platform/alert';
import { failureText, isReplyLost } from '@/services/failure_text';
import type { RestFailure } from '@/services/rest_failure';
import type { AppStore } from '@/stores/app_store';
import type { LostReply } from '@/stores/lost_replies';
import { type AnyText, i18n, type TextKey } from '@/translations';
import type { MoneyResult } from './money_result';
import { withLoader } from './with_loader';

type Options<Lost> = {
  /** Returns the text that tells the user why the server refused the request. */
  getReason?: (failure: unknown) => AnyText;
  /** Dialog that tells the user that nothing was sent because the phone is offline. */
  notSent?: { title: TextKey; message: TextKey };
  /** True to block touches without showing the loader. */
  isInvisible?: boolean;
  /**
   * Record of the request. If the reply is lost, `sendOnce` returns this record, so that the caller can look up whether
   * the request was carried out.
   */
  lost?: Lost;
};

const NOT_SENT = { title: 'common:no_connection', message: 'common:not_sent' } as const;

/**
 * Sends a REST request that moves money, and never repeats it. Shows the loader, and the reason if the request fails.
 * The caller handles a lost reply.
 */
export async function sendOnce<Lost extends LostReply | undefined = undefined>(
  appStore: AppStore,
  send: () => Promise<unknown>,
  { getReason = failureText, notSent = NOT_SENT, isInvisible, lost }: Options<Lost> = {},
): Promise<MoneyResult<Lost>> {
  const { accountId } = appStore.userStore;
  const lostResult = { kind: 'lost', lost: lost as Lost } as const;
  try {
    await withLoader(appStore, send, { isInvisible });
    // If the user has switched accounts, treat the reply as lost. The user hasn't seen the outcome yet, so the app may
    // have to show it later.
    return appStore.isActive(accountId) ? { kind: 'done' } : lostResult;
  } catch (failure) {
    if (isReplyLost(failure)) return lostResult;
    const { notSent: cause } = failure as RestFailure;
    if (cause) {
      if (cause === 'offline') alert(i18n.t(notSent.title), i18n.t(notSent.message));
      if (cause === 'renewal_failed') alert(i18n.t('common:nothing_sent'), i18n.t(failureText(failure)));
      return { kind: 'not_sent' };
    }
    const reason = getReason(failure);
    if (appStore.isActive(accountId)) alert('', i18n.t(reason));
    return { kind: 'refused', reason: i18n.t(reason) };
  }
}
