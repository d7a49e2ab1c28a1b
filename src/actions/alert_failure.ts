import { alert } from '@/platform/alert';
import { failureText } from '@/services/failure_text';
import { i18n, type TextKey } from '@/translations';
import { WAIT_CANCELLED } from './requests/with_loader';

/** Shows why a request failed, unless the user has stopped waiting for the request. */
export const alertFailure = (failure: unknown, fallbackText?: TextKey) => {
  if (failure !== WAIT_CANCELLED) alert('', i18n.t(failureText(failure, fallbackText)));
};
