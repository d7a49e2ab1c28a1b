import type { RequestOptions } from '@/api/configuration';

export const READING_MS = 15_000;
const CHANGE_MS = 30_000;
const PICTURE_MS = 180_000;
/** No other body is as long as this. */
const PICTURE_LENGTH = 50_000;

type Asked = Pick<RequestOptions, 'method' | 'data'>;

export const isGet = ({ method }: Asked) => method === 'GET';

/** How long a call to the back end waits for its answer, in milliseconds. */
export function patienceFor(asked: Asked): number {
  if (isGet(asked)) return READING_MS;
  return (asked.data?.length ?? 0) > PICTURE_LENGTH ? PICTURE_MS : CHANGE_MS;
}

/** For something that is read: it is asked once more when no answer came. */
export const retryOnce = <Reply>(read: () => Promise<Reply>): Promise<Reply> =>
  read().catch((failure: { code?: string }) => {
    const isUnanswered = failure.code !== undefined;
    if (!isUnanswered) throw failure;
    return read();
  });
