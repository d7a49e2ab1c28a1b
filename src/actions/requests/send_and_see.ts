import { isReplyLost } from '@/services/failure_text';

/** Sends a change. If the reply is lost, fetches the changed data to see whether the change was made. Rejects if not. */
export async function sendAndSee<Data>(
  send: () => Promise<unknown>,
  read: () => Promise<Data | undefined>,
  isDone: (data: Data) => boolean,
): Promise<void> {
  try {
    await send();
  } catch (failure) {
    const data = await read();
    if (!data || !isReplyLost(failure) || !isDone(data)) throw failure;
  }
}
