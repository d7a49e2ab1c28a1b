import { isRefusedFor } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import type { AuthStore } from '@/stores/auth_store';
import { getCaptchaToken } from '@/stores/captcha_token';

type Options = { headers: { authorization: string } };

/** Number of attempts for a REST call, each with a new captcha token. */
const TRIES = 3;
const RETRY_MS = 1000;

/** Returns options that authorize a REST call with a new captcha token, because no user is signed in. */
export async function createCaptchaOptions(authStore: AuthStore): Promise<Options> {
  if (authStore.isAuthorized) throw new Error('A user is already signed in');
  // Clear the access token of an earlier session. The REST client would send it instead of the captcha token.
  RestApiService.setToken2('');
  return { headers: { authorization: await getCaptchaToken(authStore) } };
}

/** Makes a REST call with a captcha token. If the back end rejects the token, retries with a new one. */
export async function callWithCaptcha<Reply>(
  authStore: AuthStore,
  call: (options: Options) => Promise<Reply>,
  isWanted = () => true,
): Promise<Reply> {
  for (let triesLeft = TRIES; isWanted(); triesLeft -= 1) {
    try {
      return await call(await createCaptchaOptions(authStore));
    } catch (failure) {
      if (!isRefusedFor(failure, 'INVALID_RECAPTCHA') || triesLeft === 1) throw failure;
      await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
    }
  }
  throw new Error('The request was cancelled');
}
