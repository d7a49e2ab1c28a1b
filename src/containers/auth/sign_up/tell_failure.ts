import { alert } from '@/platform/alert';
import type { RestFailure } from '@/services/rest_api_service';
import { i18n } from '@/translations';
import { isCaptchaRefused } from './create_account';

/** The loader has left the screen by then. */
const ALERT_DELAY = 400;

export const alertSoon = (text: string) => {
  setTimeout(() => alert('', text), ALERT_DELAY);
};

/** Shows why the back end refused, in its own words where it gave some. */
export function tellFailure(failure: unknown) {
  const { status, data } = failure as RestFailure;
  const otherwise = status ? 'default_errors:error' : 'default_errors:exchange_unreachable';
  if (isCaptchaRefused(failure)) alertSoon(i18n.t('default_errors:login_block'));
  else alertSoon(data?.message || i18n.t(otherwise));
}
