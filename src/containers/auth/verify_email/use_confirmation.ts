import { useRef } from 'react';
import { alertFailure } from '@/actions/alert_failure';
import { withLoader } from '@/actions/requests/with_loader';
import type { Credentials } from '@/actions/sign_in/password_step';
import { signInWithPassword } from '@/actions/sign_in/sign_in_with_password';
import { EmailVerificationType } from '@/api/enums/user';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { alert } from '@/platform/alert';
import { isReplyLost } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { NotificationType } from '@/stores/notification';
import { i18n } from '@/translations';

const { authApi } = RestApiService;
const { SIGN_IN_BIOMETRICS, VERIFICATION_CODE, VERIFY_EMAIL } = SCREENS_CONFIG.AUTH;

/**
 * Result of checking the confirmation code that the user has entered. "lost" means that the back end's response didn't
 * arrive, so the code may have been accepted.
 */
type Outcome = 'accepted' | 'refused' | 'lost';

/** Confirms the user's email address with the code from the confirmation email, then signs the user in. */
export function useConfirmation(credentials: Credentials) {
  const appStore = useStores();
  const { utilsStore } = appStore;
  const navigation = useAppNavigation();
  const outcome = useRef<Outcome>('refused');

  /** Signs the user in. Returns false if the back end refuses because the email address isn't confirmed yet. */
  const signIn = async () => {
    const { next, problem, isUnknown } = await signInWithPassword(appStore, credentials);
    if (problem) utilsStore.setTopMessageKey(problem);
    if (!navigation.isFocused()) return true;
    if (next === VERIFICATION_CODE) navigation.navigate(next);
    // Ask for the password again if the back end rejects the credentials. The user name is right, because its email
    // address was just confirmed.
    if (isUnknown) navigation.replace(SIGN_IN_BIOMETRICS, { userName: credentials.userName });
    return next !== VERIFY_EMAIL;
  };

  return {
    /**
     * Confirms the email address with a code and signs the user in. A code works only once. If the back end may already
     * have accepted a code, this function therefore tries to sign in before it sends a code again.
     */
    async submit(code: string) {
      if (outcome.current !== 'refused' && (await signIn())) return;
      outcome.current = await withLoader(appStore, () => confirm(credentials.userName, code));
      if (outcome.current !== 'accepted' || (await signIn())) return;
      const messageKey = 'sign_in:error.text.email_confirmation';
      utilsStore.setTopNotification({ type: NotificationType.unsuccessful, messageKey });
    },

    async resend() {
      try {
        await withLoader(appStore, () =>
          authApi.resendUserEmailConfirmation({ username: credentials.userName }),
        );
        alert('', i18n.t('common:successfully_sent'));
      } catch (failure) {
        alertFailure(failure);
      }
    },
  };
}

async function confirm(username: string, code: string): Promise<Outcome> {
  try {
    const type = EmailVerificationType.EmailConfirmation;
    const reply = await authApi.verifyEmail({ code, username, type });
    if (reply?.data.accepted) return 'accepted';
    alert('', i18n.t('default_errors:invalid_code'));
    return 'refused';
  } catch (failure) {
    alertFailure(failure, 'default_errors:error');
    return isReplyLost(failure) ? 'lost' : 'refused';
  }
}
