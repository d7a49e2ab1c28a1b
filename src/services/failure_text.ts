import { type AnyText, phrase, type TextKey } from '@/translations';
import type { RestFailure } from './back_end_client';
import type { EngineFailure } from './engine_request';
import type { RequestFailure } from './request_failure';

/** Errors of the back end that the app handles specially. */
export const ERRORS = {
  INVALID_RECAPTCHA: 'Invalid recaptcha',
  EMAIL_EXIST: 'User Email already exists.',
} as const;

export const isRefusedFor = (failure: unknown, reason: keyof typeof ERRORS) =>
  (failure as RestFailure).data?.error === ERRORS[reason];

/**
 * Returns the error text to show after a failed request. If the back end or the engine sent no reason, returns
 * `fallback`. Don't show this text for a lost request that moves money. Look up the outcome of that request instead.
 */
export function failureText(failure: unknown, fallback: TextKey = 'personal_information:error'): AnyText {
  if (isRefusedFor(failure, 'INVALID_RECAPTCHA')) return 'default_errors:login_block';
  const { data, msg, notSent, isUnanswered } = failure as RestFailure & EngineFailure;
  if (notSent === 'renewal_failed') return 'default_errors:no_response';
  const message = [data?.message, data?.error, msg].find((text) => text && typeof text === 'string');
  if (message) return phrase(message);
  return isUnanswered ? 'default_errors:exchange_unreachable' : fallback;
}

/**
 * Returns the error message for a failed request that contained an SMS code. If the back end gives no reason, the
 * message says that the code was wrong.
 */
export function codeFailureText(failure: unknown): AnyText {
  const { notSent, data } = failure as RestFailure;
  const errorCode = data?.errorCode;
  const isAboutCode = !notSent && !isReplyLost(failure) && (!errorCode || errorCode.startsWith('AUTH'));
  return isAboutCode ? 'default_errors:code_is_not_correct' : failureText(failure);
}

/**
 * Returns true if the server may have carried out the request although it failed. This includes all errors that don't
 * come from the REST or engine client, such as an error while parsing the response.
 */
export const isReplyLost = (failure: unknown): boolean => (failure as Partial<RequestFailure>).isLost ?? true;
