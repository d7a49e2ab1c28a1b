import { type AxiosResponse, isAxiosError } from 'axios';
import type { ErrorBody } from '@/api/records/error';
import type { RequestFailure } from './request_failure';

/**
 * Reason why a request was not sent. `renewal_failed` means that the access token couldn't be renewed. The next request
 * tries to renew it again.
 */
type NotSentReason = 'offline' | 'renewal_failed' | 'session_ended';

/** The reason why a REST call rejects: the error response, or only a message if no response arrived. */
export interface RestFailure extends RequestFailure {
  status?: number;
  headers?: AxiosResponse['headers'];
  data?: ErrorBody;
  message?: string;
  /** Set if the request can't have changed anything, because it was not sent or its access token was refused. */
  notSent?: NotSentReason;
}

/**
 * Converts an error to a `RestFailure`. Leaves out the request, because requests contain tokens, which must not be
 * logged.
 */
export function toFailure(error: unknown): RestFailure {
  if (!isAxiosError(error)) return Object.assign(error as Error, { isLost: true, isUnanswered: false });
  const { response, message } = error;
  if (!response) return Object.assign(new Error(message), { isLost: true, isUnanswered: true });
  const { status, headers, data } = response;
  const isRefusal = status >= 400 && status < 500; // a successful response can also fail, if it is cut off
  return { status, headers, data, isLost: !isRefusal, isUnanswered: false };
}

export const createNotSentFailure = (
  notSent: NotSentReason,
  isUnanswered = notSent === 'offline',
): RestFailure =>
  Object.assign(new Error(`The request was not sent: ${notSent}`), { notSent, isLost: false, isUnanswered });
