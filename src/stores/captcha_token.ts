import { UNREACHABLE } from '@/services/request_failure';
import type { AuthStore } from './auth_store';

const TIMEOUT_MS = 30_000;

/**
 * Returns a new captcha token, which authorizes requests while nobody is signed in. Rejects if no token arrives in
 * time.
 */
export const getCaptchaToken = ({ getCaptcha }: Pick<AuthStore, 'getCaptcha'>) =>
  new Promise<string>((resolve, reject) => {
    const timer = setTimeout(
      () => reject(Object.assign(new Error('No captcha token arrived in time'), UNREACHABLE)),
      TIMEOUT_MS,
    );
    getCaptcha((token) => {
      clearTimeout(timer);
      resolve(token);
    });
  });
