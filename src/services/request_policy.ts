import type { RequestOptions } from '@/api/configuration';
import type { RequestFailure } from './request_failure';

export const READ_TIMEOUT = 15_000;
const CHANGE_TIMEOUT = 30_000;
const IMAGE_TIMEOUT = 180_000;
/** Request bodies with more characters than this contain an image, and need more time to upload. */
const MIN_IMAGE_LENGTH = 50_000;

type Request = Pick<RequestOptions, 'method' | 'data'>;

export const isGet = ({ method }: Request) => method === 'GET';

/** Returns how long to wait for a response from the back end, in ms. */
export function timeoutFor(request: Request): number {
  if (isGet(request)) return READ_TIMEOUT;
  return (request.data?.length ?? 0) > MIN_IMAGE_LENGTH ? IMAGE_TIMEOUT : CHANGE_TIMEOUT;
}

/** Sends a request, and sends it once more if no response arrives. Use this only for requests that change nothing. */
export const retryOnce = <Reply>(send: () => Promise<Reply>): Promise<Reply> =>
  send().catch((failure: RequestFailure) => {
    if (failure.isUnanswered) return send();
    throw failure;
  });
