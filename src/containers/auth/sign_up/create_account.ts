import { callWithCaptcha } from '@/actions/sign_in/captcha';
import type { SignUpRequest } from '@/api/records/auth';
import { isRefusedFor } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import type { AuthStore } from '@/stores/auth_store';
import type { SignUpForm } from './sign_up_form';

type Choices = {
  receiveMarketingEmails: boolean;
  /** Only one that the back end has found valid. */
  promoCode?: string;
  /** The same was sent before, and the answer got lost: that the account exists is then good news. */
  mayExist?: boolean;
};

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
  try {
    await callWithCaptcha(authStore, (options) => RestApiService.authApi.authSignUp(request, options));
  } catch (failure) {
    if (!choices.mayExist || !isRefusedFor(failure, 'EMAIL_EXIST')) throw failure;
  }
  authStore.setAffiliateTag('');
  authStore.setPromoCode('');
}
