import { type AnyText, phrase, type TextKey } from '@/translations';
import type { EngineFailure } from './engine_request';
import { parseReason } from './parse_reason';
import type { RequestFailure } from './request_failure';
import type { RestFailure } from './rest_failure';

/** Errors of the back end that the app handles specially. */
export const ERRORS = {
  INVALID_RECAPTCHA: 'Invalid recaptcha',
  EMAIL_EXIST: 'User Email already exists.',
} as const;

export const isRefusedFor = (failure: unknown, reason: keyof typeof ERRORS) =>
  (failure as RestFailure).data?.error === ERRORS[reason];

/** HTTP status for a request that the user has repeated too often. */
const TOO_MANY_REQUESTS = 429;

/**
 * Returns the error text to show after a failed request. If the back end or the engine sent no reason, returns
 * `fallback`. Don't show this text for a lost request that moves money. Look up the outcome of that request instead.
 */
export function failureText(failure: unknown, fallback: TextKey = 'personal_information:error'): AnyText {
  if (isRefusedFor(failure, 'INVALID_RECAPTCHA')) return 'default_errors:login_block';
  const { status, data, msg, notSent, isLost, isUnanswered } = failure as RestFailure & EngineFailure;
  if (notSent === 'renewal_failed') return 'default_errors:no_response';
  // Ignores plain text from a failed server, because a proxy may have written it for developers.
  const reasons = [data?.message, data?.error, isLost ? undefined : data, msg];
  const message = reasons.map(getReadableText).find(Boolean);
  if (message) return phrase(message);
  if (status === TOO_MANY_REQUESTS) return 'default_errors:too_many_requests';
  return isUnanswered ? 'default_errors:exchange_unreachable' : fallback;
}

/**
 * Returns a server's reason as text, or an empty string if the server gave none. Some reasons are lists of texts.
 * Ignores web pages, which a proxy may send instead of the back end's response.
 */
const getReadableText = (reason: unknown): string =>
  [reason]
    .flat()
    .filter((text) => typeof text === 'string' && !/^\s*</.test(text))
    .map(parseReason)
    .join('\n');

/**
 * Returns the error message for a failed request that contained an SMS code. If the back end gives no reason, the
 * message says that the code was wrong.
 */
export function codeFailureText(failure: unknown): AnyText {
  const { notSent, status, data } = failure as RestFailure;
  const errorCode = data?.errorCode;
  const wasCodeChecked = !notSent && !isReplyLost(failure) && status !== TOO_MANY_REQUESTS;
  const isAboutCode = wasCodeChecked && (!errorCode || errorCode.startsWith('AUTH'));
  return isAboutCode ? 'default_errors:code_is_not_correct' : failureText(failure);
}

/**
 * Returns true if the server may have carried out the request although it failed. This includes all errors that don't
 * come from the REST or engine client, such as an error while parsing the response.
 */
export const isReplyLost = (failure: unknown): boolean => (failure as Partial<RequestFailure>).isLost ?? true;
