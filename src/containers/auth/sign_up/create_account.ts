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
   * True if the same request was sent before but its response was lost. An existing account then counts as a success.
   */
  mayExist?: boolean;
};

/**
 * Creates an account. Rejects if the back end refuses it, and then keeps the stored promotion code and affiliate tag.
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
