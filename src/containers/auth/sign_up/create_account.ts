import type { SignUpRequest } from '@/api/records/auth';
import { RestApiService, type RestFailure } from '@/services/rest_api_service';
import type { AuthStore } from '@/stores/auth_store';
import { captchaHeader } from '../session/captcha_header';
import { ERRORS } from '../session/errors';
import type { SignUpForm } from './sign_up_form';

type Choices = {
  receiveMarketingEmails: boolean;
  /** Only one that the back end has found valid. */
  promoCode?: string;
};

/** So many captcha tokens may be refused. */
const TRIES = 3;
const RETRY_MS = 1000;

/** Rejects with the back end's refusal; a code and a tag that were kept for the sign-up are then still there. */
export async function createAccount(authStore: AuthStore, form: SignUpForm, choices: Choices) {
  const { affiliateTag } = authStore;
  const request: SignUpRequest = {
    countryCode: 'CA',
    email: form.email,
    firstName: form.firstName,
    lastName: form.lastName,
    password: form.password,
    username: form.userName,
    receiveMarketingEmails: choices.receiveMarketingEmails,
    ...(affiliateTag && { affiliateTag }),
    ...(choices.promoCode && { promoCode: choices.promoCode }),
  };
  await send(request, authStore, TRIES);
  authStore.setAffiliateTag('');
  authStore.setPromoCode('');
}

async function send(request: SignUpRequest, authStore: AuthStore, tries: number): Promise<void> {
  try {
    await RestApiService.authApi.authSignUp(request, await captchaHeader(authStore));
  } catch (failure) {
    if (!isCaptchaRefused(failure) || tries === 1) throw failure;
    await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
    await send(request, authStore, tries - 1);
  }
}

export const isCaptchaRefused = (failure: unknown) =>
  (failure as RestFailure).data?.error === ERRORS.INVALID_RECAPTCHA;
