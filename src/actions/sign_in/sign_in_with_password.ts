import { runInAction } from 'mobx';
import type { PublicUserInfo } from '@/api/records/auth';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { Logger } from '@/services/logger';
import { retryOnce } from '@/services/request_policy';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { NotificationType } from '@/stores/notification';
import { phrase, type TextKey } from '@/translations';
import { attemptSignIn, type Outcome } from './attempt_sign_in';
import { createCaptchaOptions } from './captcha';
import { completeSignIn } from './complete_sign_in';
import { type Credentials, submitPassword } from './password_step';

export const signInWithPassword = (appStore: AppStore, credentials: Credentials) =>
  attemptSignIn(
    appStore,
    (isLatest) => signIn(appStore, credentials, isLatest),
    (error) => Logger.log('Error sign in', error),
  );

async function signIn(
  appStore: AppStore,
  credentials: Credentials,
  isLatest: () => boolean,
): Promise<Outcome> {
  const { authStore, utilsStore } = appStore;
  const { userName } = credentials;
  const account = await retryOnce(async () =>
    RestApiService.authApi.authGetPublicUserInfo(userName, await createCaptchaOptions(authStore)),
  );
  if (!isLatest()) return {};
  // If the account's status can't be loaded, the sign-in continues, because the engine decides whether the user can
  // sign in.
  const info: PublicUserInfo = account?.data ?? {};
  const obstacle = findObstacle(info);
  if (obstacle) {
    utilsStore.setTopNotification({ type: NotificationType.unsuccessful, messageKey: obstacle });
    return {};
  }
  if (info.emailVerified === false) return { next: SCREENS_CONFIG.AUTH.VERIFY_EMAIL };

  const reply = await submitPassword(credentials, isLatest);
  if (!isLatest()) return {};
  const { Authenticated, Requires2FA, errormsg } = reply;
  if (!Authenticated) {
    return { problem: errormsg ? phrase(errormsg) : 'default_errors:sign_in_error', isUnknown: true };
  }
  runInAction(() => {
    authStore.setAffiliateTag('');
    authStore.setUserName(userName);
    authStore.setIs2FARequired(Boolean(Requires2FA));
  });
  if (Requires2FA) return { next: SCREENS_CONFIG.AUTH.VERIFICATION_CODE };
  return completeSignIn(appStore, reply, { userName, isLatest });
}

/**
 * Returns the reason why the user can't sign in. If the user name is unknown, returns the text for an unconfirmed email
 * address, so that nobody can find out who is a customer.
 */
function findObstacle({ exists, closed }: PublicUserInfo): TextKey | undefined {
  if (exists === false) return 'sign_in:error.text.email_confirmation';
  return closed ? 'sign_in:error.text.account_closed' : undefined;
}
