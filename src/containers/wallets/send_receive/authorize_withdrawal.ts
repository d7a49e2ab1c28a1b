import { createSessionCheck } from '@/actions/create_session_check';
import { WAIT_CANCELLED, withLoader } from '@/actions/requests/with_loader';
import { alert } from '@/platform/alert';
import { type BiometryResult, confirmWithBiometry } from '@/platform/biometry';
import { platformOS } from '@/platform/os';
import { failureText } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { type AnyText, i18n } from '@/translations';

/**
 * Asks the phone's owner to confirm a withdrawal, and checks that the address isn't blocked. Returns true if the
 * withdrawal may be sent. Otherwise, shows the reason, unless the owner has cancelled or signed out.
 */
export async function authorizeWithdrawal(
  appStore: AppStore,
  symbol: string,
  address: string,
): Promise<boolean> {
  const isSameSession = createSessionCheck(appStore);
  try {
    const answer = await askOwner(symbol);
    if (answer === 'cancelled') return false;
    const problem =
      answer === 'confirmed' ? await addressRefusal(appStore, address) : 'send_receive:not_confirmed';
    if (!isSameSession()) return false;
    if (problem) alert('', i18n.t(problem));
    return !problem;
  } catch (failure) {
    if (failure !== WAIT_CANCELLED && isSameSession()) alert('', i18n.t(failureText(failure)));
    return false;
  }
}

/**
 * On iPhones, asks the phone's owner for face, fingerprint or passcode. On all other platforms, returns `confirmed`
 * without asking.
 */
const askOwner = async (symbol: string): Promise<BiometryResult> =>
  platformOS.isIOS
    ? confirmWithBiometry(i18n.t('send_receive:for_sending') + symbol).catch(() => 'failed')
    : 'confirmed';

async function addressRefusal(appStore: AppStore, address: string): Promise<AnyText | undefined> {
  const check = () => RestApiService.publicApi.publicCheckIfCryptoAddressBlocked(address);
  const reply = await withLoader(appStore, check, { isCancellable: true });
  const isBlocked = reply?.data.blocked;
  if (isBlocked === false) return undefined;
  return isBlocked === true ? 'send_receive:address_blocked' : 'default_errors:unexpected_error';
}
