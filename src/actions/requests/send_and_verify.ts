import { isReplyLost } from '@/services/failure_text';

/**
 * Sends a change. If the reply is lost, fetches the data again to see whether the change was made. Rejects if the
 * change wasn't made.
 */
export async function sendAndVerify<Data>(
  send: () => Promise<unknown>,
  fetch: () => Promise<Data | undefined>,
  isDone: (data: Data) => boolean,
): Promise<void> {
  try {
    await send();
  } catch (failure) {
    const data = await fetch();
    if (!data || !isReplyLost(failure) || !isDone(data)) throw failure;
  }
}
