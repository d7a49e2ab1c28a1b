/*
 * Sends a gift in a fixed order: permission check, two-factor code, request, outcome for the form.
 * A missing permission or code ends it early as refused, before any request is made. If the reply
 * is lost, the person learns that the outcome is unknown, and the positions are loaded again.
 */
import type { SendTransferFundsRequest } from '@/api/records/transfers';
import { alert } from '@/platform/alert';
import { OmsService } from '@/services/oms_service';
import { RestApiService } from '@/services/rest_api_service';
import type { RestFailure } from '@/services/rest_failure';
import type { AppStore } from '@/stores/app_store';
import { AppScope } from '@/stores/scopes';
import { type AnyText, i18n, phrase } from '@/translations';
import { text } from '@/utils/parse_record';
import { askForCode } from '../ask_for_code';
import { mayUse } from '../gates/may_use';
import { fetchWhenConnected } from '../requests/fetch_when_connected';
import { type FormOutcome, getFormOutcome } from '../requests/money_result';
import { sendOnce } from '../requests/send_once';

/** Returns the back end's reason for refusing a gift, exactly as it was sent. */
function getReason(failure: unknown): AnyText {
  const reason = text((failure as RestFailure).data?.error);
  // A failure without a readable reason gets the key of a general message, so there is something
  // to show in either case.
  return reason ? phrase(reason) : 'default_errors:transaction_error';
}

/** Asks for the two-factor code and sends a gift from the active account. Shows the reason if that fails. */
export async function giveGift(
  appStore: AppStore,
  gift: Omit<SendTransferFundsRequest, 'code'>,
): Promise<FormOutcome> {
  const { userStore, utilsStore } = appStore;
  if (!mayUse(appStore, AppScope.TransferFunds)) return 'refused';
  const code = await askForCode(utilsStore);
  if (!code) return 'refused';
  const { accountId } = userStore;
  const { transferFundsApi } = RestApiService;
  const result = await sendOnce(
    appStore,
    () => transferFundsApi.transferFundsSend(accountId, { ...gift, code }),
    { getReason },
  );
  // The gift may have gone out although no reply came. The message is skipped if another account
  // has become active meanwhile.
  if (result.kind === 'lost' && appStore.isActive(accountId)) {
    const symbol = OmsService.getProduct(gift.productId)?.symbol ?? '';
    alert(i18n.t('gifts:unknown_title'), i18n.t('gifts:unknown', { symbol }));
    // Not awaited, so the form gets its outcome without waiting for a connection.
    void fetchWhenConnected(appStore, accountId, () => userStore.loadPositions(accountId));
  }
  return getFormOutcome(appStore, accountId, result);
}
