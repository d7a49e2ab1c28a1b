/*
 * Puts a withdrawal through two steps in a fixed order: the biometric prompt, then a request about
 * the address. The steps report a problem as a translation key, which becomes the alert's text,
 * while thrown failures end in a single `catch`.
 */
import { LEFT, underCover } from '@/actions/under_cover';
import { alert } from '@/platform/alert';
import { confirmWithBiometry } from '@/platform/biometry';
import { platformOS } from '@/platform/os';
import { failureText } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { type AnyText, i18n } from '@/translations';

/** Whether the phone's owner wants it and the exchange sends to the address. If not, the person hears why. */
export async function mayLeave(appStore: AppStore, symbol: string, address: string): Promise<boolean> {
  try {
    const problem = (await isOwner(symbol))
      ? await addressRefusal(appStore, address)
      : 'send_receive:not_confirmed';
    if (problem) alert('', i18n.t(problem));
    return !problem;
  } catch (failure) {
    // `LEFT` ends the check without an alert. Other failures are put into words by `failureText`.
    if (failure !== LEFT) alert('', i18n.t(failureText(failure)));
    return false;
  }
}

/** iPhones ask for face, finger or passcode. */
const isOwner = async (symbol: string) =>
  !platformOS.isIOS ||
  (await confirmWithBiometry(i18n.t('send_receive:for_sending') + symbol).catch(() => false));

async function addressRefusal(appStore: AppStore, address: string): Promise<AnyText | undefined> {
  const check = () => RestApiService.publicApi.publicCheckIfCryptoAddressBlocked(address);
  const reply = await underCover(appStore, check, { isReading: true });
  // Without a reply nothing is known about the address, so the withdrawal is refused rather than
  // let through.
  if (!reply) return 'default_errors:unexpected_error';
  return reply.data.blocked ? 'send_receive:address_blocked' : undefined;
}
