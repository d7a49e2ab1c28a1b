import { useRef } from 'react';
import { EmailVerificationType } from '@/api/enums/user';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { alert } from '@/platform/alert';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { NotificationType } from '@/stores/notification';
import { i18n } from '@/translations';
import { signInWithPassword } from '../session/sign_in_with_password';
import { alertSoon, tellFailure } from '../sign_up/tell_failure';

const { authApi } = RestApiService;

type Credentials = { userName: string; password: string };

/** Confirms an address with the mailed code and then signs its owner in. */
export function useConfirmation({ userName, password }: Credentials) {
  const appStore = useStores();
  const { utilsStore } = appStore;
  const navigation = useAppNavigation();
  const isConfirmed = useRef(false);

  const signIn = async () => {
    const { next, problem } = await signInWithPassword(appStore, { userName, password });
    if (problem) utilsStore.setTopMessageKey(problem);
    if (next === 'VerificationCode') navigation.navigate(next);
    if (next === 'VerifyEmail') {
      const messageKey = 'sign_in:error.text.email_confirmation';
      utilsStore.setTopNotification({ type: NotificationType.unsuccessful, messageKey });
    }
  };

  return {
    /** A code works once: when only the sign-in has failed, that alone is tried again. */
    async submit(code: string) {
      utilsStore.setIsLoaderVisible(true);
      isConfirmed.current ||= await confirm(userName, code);
      if (isConfirmed.current) await signIn();
      else utilsStore.setIsLoaderVisible(false);
    },

    async resend() {
      utilsStore.setIsLoaderVisible(true);
      try {
        await authApi.resendUserEmailConfirmation({ username: userName });
        alert('', i18n.t('common:successfully_sent'));
      } catch (failure) {
        tellFailure(failure);
      } finally {
        utilsStore.setIsLoaderVisible(false);
      }
    },
  };
}

async function confirm(username: string, code: string): Promise<boolean> {
  try {
    const type = EmailVerificationType.EmailConfirmation;
    const reply = await authApi.verifyEmail({ code, username, type });
    if (reply?.data.accepted) return true;
    alertSoon(i18n.t('default_errors:invalid_code'));
  } catch (failure) {
    tellFailure(failure);
  }
  return false;
}
