import type { SendTransferFundsRequest } from '@/api/records/transfers';
import { alert } from '@/platform/alert';
import type { RestFailure } from '@/services/back_end_client';
import { OmsService } from '@/services/oms_service';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { AppScope } from '@/stores/scopes';
import { i18n, phrase } from '@/translations';
import { askForCode } from '../ask_for_code';
import { mayUse } from '../gates/may_use';
import { onceConnected } from '../once_connected';
import { type Outcome, sendOnce } from '../send_once';
import { alertSoon } from '../tell_failure';

/** Asks for the two-factor code, sends a gift out of the active account, and tells why it did not get through. */
export async function giveGift(
  appStore: AppStore,
  gift: Omit<SendTransferFundsRequest, 'code'>,
): Promise<Outcome> {
  const { userStore, utilsStore } = appStore;
  if (!mayUse(appStore, AppScope.TransferFunds)) return 'refused';
  const code = await askForCode(utilsStore);
  if (!code) return 'refused';
  const { accountId } = userStore;
  const { transferFundsApi } = RestApiService;
  const outcome = await sendOnce(
    appStore,
    () => transferFundsApi.transferFundsSend(accountId, { ...gift, code }),
    { tellRefusal: tellReason },
  );
  if (outcome === 'lost') {
    const symbol = OmsService.getProduct(gift.productId)?.symbol ?? '';
    alert(i18n.t('gifts:unknown_title'), i18n.t('gifts:unknown', { symbol }));
    void onceConnected(appStore, accountId, () => userStore.readPositions(accountId));
  }
  return outcome;
}

function tellReason(failure: unknown) {
  const reason = (failure as RestFailure).data?.error;
  alertSoon(typeof reason === 'string' && reason ? phrase(reason) : 'default_errors:transaction_error');
}
