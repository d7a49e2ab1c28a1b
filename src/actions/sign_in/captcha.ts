import { isRefusedFor } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import type { AuthStore } from '@/stores/auth_store';
import { getCaptchaToken } from '@/stores/captcha_token';

type Options = { headers: { authorization: string } };

/** So many captcha tokens may be refused. */
const TRIES = 3;
const RETRY_MS = 1000;

/** The options of a call that nobody is signed in for: a fresh captcha token shows that a person makes it. */
export async function captchaHeader(authStore: AuthStore): Promise<Options> {
  if (authStore.isAuthorized) throw new Error('Somebody has signed in');
  RestApiService.setToken2(''); // an access token left from before would take the captcha token's place
  return { headers: { authorization: await getCaptchaToken(authStore) } };
}

/** Makes such a call, with a new token after each that was refused. */
export async function callWithCaptcha<Reply>(
  authStore: AuthStore,
  call: (options: Options) => Promise<Reply>,
  isWanted = () => true,
): Promise<Reply> {
  for (let triesLeft = TRIES; isWanted(); triesLeft -= 1) {
    try {
      return await call(await captchaHeader(authStore));
    } catch (failure) {
      if (!isRefusedFor(failure, 'INVALID_RECAPTCHA') || triesLeft === 1) throw failure;
      await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
    }
  }
  throw new Error('Nobody waits for the answer any more');
}
