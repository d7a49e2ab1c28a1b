import type { AuthStore } from './auth_store';

const PATIENCE_MS = 30_000;

/** A fresh captcha token for a call that is made before anybody is signed in. Rejects when none comes. */
export const getCaptchaToken = ({ getCaptcha }: Pick<AuthStore, 'getCaptcha'>) =>
  new Promise<string>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('No captcha token came')), PATIENCE_MS);
    getCaptcha((token) => {
      clearTimeout(timer);
      resolve(token);
    });
  });
