import { type AnyText, phrase, type TextKey } from '@/translations';
import type { RestFailure } from './back_end_client';
import type { EngineFailure } from './engine_request';

/** The reasons in the `error` field of the back end's refusals that the app reacts to. */
export const ERRORS = {
  INVALID_RECAPTCHA: 'Invalid recaptcha',
  EMAIL_EXIST: 'User Email already exists.',
} as const;

export const isRefusedFor = (failure: unknown, reason: keyof typeof ERRORS) =>
  (failure as RestFailure).data?.error === ERRORS[reason];

/**
 * Why the back end or the engine did not do something: in its own words where it gave some. `otherwise` is for a
 * refusal without any. For what moves money and was lost this is no answer: look it up.
 */
export function failureText(failure: unknown, otherwise: TextKey = 'personal_information:error'): AnyText {
  if (isRefusedFor(failure, 'INVALID_RECAPTCHA')) return 'default_errors:login_block';
  const { status, data, msg } = failure as RestFailure & EngineFailure;
  const words = [data?.message, data?.error, msg].find((text) => text && typeof text === 'string');
  if (words) return phrase(words);
  const isAnswered = status !== undefined || 'msg' in (failure as object);
  return isAnswered ? otherwise : 'default_errors:exchange_unreachable';
}

/** The same for what a phone's code has to prove: most such refusals are about the code. */
export function codeFailureText(failure: unknown): AnyText {
  const { errorCode } = (failure as RestFailure).data ?? {};
  const isAboutCode = !isReplyLost(failure) && (!errorCode || errorCode.startsWith('AUTH'));
  return isAboutCode ? 'default_errors:code_is_not_correct' : failureText(failure);
}

/** There was no answer, or none of the back end's own: what was asked for may have been done. */
export function isReplyLost(failure: unknown): boolean {
  const { status, isLost } = failure as RestFailure & EngineFailure;
  if (status !== undefined) return status >= 500;
  return isLost ?? failure instanceof Error; // an engine request that was refused, or never left, is a plain record
}
