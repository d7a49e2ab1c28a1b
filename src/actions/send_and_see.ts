import { isReplyLost } from '@/services/failure_text';

/**
 * Sends a change, and reads what it changes anew, whatever the answer. Fails as `send` does, unless only the answer got
 * lost: what was read shows that it is done.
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
    if (data && isReplyLost(failure) && isDone(data)) return;
    throw failure;
  }
  await read();
}
