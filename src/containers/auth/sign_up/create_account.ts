import { callWithCaptcha } from '@/actions/sign_in/captcha';
import type { SignUpRequest } from '@/api/records/auth';
import { isRefusedFor } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import type { AuthStore } from '@/stores/auth_store';
import type { SignUpForm } from './sign_up_form';

type Choices = {
  receiveMarketingEmails: boolean;
  /** Promotion code that the back end has validated. */
  promoCode?: string;
  /**
   * True if the response to a previous, identical sign-up was lost. If the back end then reports that the email address
   * is in use, the account exists already and the sign-up counts as successful.
   */
  mayExist?: boolean;
};

/**
 * Creates an account, then clears the stored promotion code and affiliate tag. If the back end refuses the sign-up,
 * rejects and keeps both for the next attempt.
 */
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
