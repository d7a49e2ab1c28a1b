import type { SendTransferFundsRequest } from '@/api/records/transfers';
import { alert } from '@/platform/alert';
import { failureText } from '@/services/failure_text';
import { OmsService } from '@/services/oms_service';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { AppScope } from '@/stores/scopes';
import { i18n } from '@/translations';
import { askForCode } from '../ask_for_code';
import { mayUse } from '../gates/may_use';
import { fetchWhenConnected } from '../requests/fetch_when_connected';
import { type FormOutcome, getFormOutcome } from '../requests/money_result';
import { sendOnce } from '../requests/send_once';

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
    { getReason: (failure) => failureText(failure, 'default_errors:transaction_error') },
  );
  if (result.kind === 'lost' && appStore.isActive(accountId)) {
    const symbol = OmsService.getProduct(gift.productId)?.symbol ?? '';
    alert(i18n.t('gifts:unknown_title'), i18n.t('gifts:unknown', { symbol }));
    void fetchWhenConnected(appStore, accountId, () => userStore.loadPositions(accountId));
  }
  return getFormOutcome(appStore, accountId, result);
}
