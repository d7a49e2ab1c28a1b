import { RestApiService } from '@/services/rest_api_service';
import type { AuthStore } from '@/stores/auth_store';
import { getCaptchaToken } from '@/stores/captcha_token';

/** The options of a call that nobody is signed in for: a fresh captcha token shows that a person makes it. */
export async function captchaHeader(authStore: AuthStore) {
  RestApiService.setToken2(''); // an access token left from before would take the captcha token's place
  return { headers: { authorization: await getCaptchaToken(authStore) } };
}
