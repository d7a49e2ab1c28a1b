import { alert } from '@/platform/alert';
import { failureText } from '@/services/failure_text';
import { type AnyText, i18n, type TextKey } from '@/translations';
import { WAIT_CANCELLED } from './requests/with_loader';

/** Delay in ms before a dialog opens. During this time, the loader disappears. */
const ALERT_DELAY = 400;

/** Shows a dialog after the loader has disappeared. */
export const alertSoon = (text: AnyText) => {
  setTimeout(() => alert('', i18n.t(text)), ALERT_DELAY);
};

/** Shows why a request failed, unless the user has stopped waiting for the request. */
export const alertFailure = (failure: unknown, fallbackText?: TextKey) => {
  if (failure !== WAIT_CANCELLED) alertSoon(failureText(failure, fallbackText));
};
