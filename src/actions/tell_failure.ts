import { alert } from '@/platform/alert';
import { failureText } from '@/services/failure_text';
import { type AnyText, i18n, type TextKey } from '@/translations';
import { WAIT_CANCELLED } from './requests/under_cover';

/** The loader has left the screen by then. */
const ALERT_DELAY = 400;

/** For a dialog at the end of something that the loader covered. */
export const alertSoon = (text: AnyText) => {
  setTimeout(() => alert('', i18n.t(text)), ALERT_DELAY);
};

/** Whoever has ended the wait themselves knows. */
export const tellFailure = (failure: unknown, otherwise?: TextKey) => {
  if (failure !== WAIT_CANCELLED) alertSoon(failureText(failure, otherwise));
};
