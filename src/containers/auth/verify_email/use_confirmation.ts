import { useRef } from 'react';
import { alertFailure, alertSoon } from '@/actions/alert_failure';
import { withLoader } from '@/actions/requests/with_loader';
import type { Credentials } from '@/actions/sign_in/password_step';
import { signInWithPassword } from '@/actions/sign_in/sign_in_with_password';
import { EmailVerificationType } from '@/api/enums/user';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { alert } from '@/platform/alert';
import { isReplyLost } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { NotificationType } from '@/stores/notification';
import { i18n } from '@/translations';

const { authApi } = RestApiService;

/** Result of checking a code. If the response is "lost", the code may have been accepted. */
type Outcome = 'accepted' | 'refused' | 'lost';

/** Confirms an email address with the code that was sent there, then signs the user in. */
export function useConfirmation(credentials: Credentials) {
  const appStore = useStores();
  const { utilsStore } = appStore;
  const navigation = useAppNavigation();
  const outcome = useRef<Outcome>('refused');

  /** Returns false if the back end still needs the email address to be confirmed. */
  const signIn = async () => {
    const { next, problem, isUnknown } = await signInWithPassword(appStore, credentials);
    if (problem) utilsStore.setTopMessageKey(problem);
    if (!navigation.isFocused()) return true;
    if (next === 'VerificationCode') navigation.navigate(next);
    // The email address is confirmed, so only the password can be wrong.
    if (isUnknown) navigation.replace('SignInBiometrics', { userName: credentials.userName });
    return next !== 'VerifyEmail';
  };

  return {
    /**
     * Confirms the email address and signs in. A code works only once. If it was accepted but the sign-in failed,
     * retries only the sign-in.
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
    alertSoon('default_errors:invalid_code');
    return 'refused';
  } catch (failure) {
    alertFailure(failure, 'default_errors:error');
    return isReplyLost(failure) ? 'lost' : 'refused';
  }
}
