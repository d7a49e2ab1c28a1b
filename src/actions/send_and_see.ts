import { isReplyLost } from '@/services/failure_text';

/**
 * Sends a change. Fails as `send` does, unless only the answer got lost: what it changes is read anew then, and shows
 * whether it is done.
 */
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
