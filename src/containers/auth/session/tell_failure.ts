import { alert } from '@/platform/alert';
import type { RestFailure } from '@/services/rest_api_service';
import { type AnyText, i18n, phrase, type TextKey } from '@/translations';
import { isCaptchaRefused } from './captcha';

/** The loader has left the screen by then. */
const ALERT_DELAY = 400;

/** Why the back end refused, in its own words where it gave some. */
export function reasonOf(failure: unknown, otherwise: TextKey = 'default_errors:error'): AnyText {
  const { status, data } = failure as RestFailure;
  if (isCaptchaRefused(failure)) return 'default_errors:login_block';
  if (data?.message) return phrase(data.message);
  return status ? otherwise : 'default_errors:exchange_unreachable';
}

export const alertSoon = (text: AnyText) => {
  setTimeout(() => alert('', i18n.t(text)), ALERT_DELAY);
};

export const tellFailure = (failure: unknown) => alertSoon(reasonOf(failure));
