import { isReplyLost } from '@/services/failure_text';
import { i18n } from '@/translations';

type Creation<Made> = {
  send: () => Promise<Made>;
  /** Returns the new record if it exists. */
  find: () => Promise<Made | undefined>;
};

export type CreateOnce = <Made>(creation: Creation<Made>) => Promise<Made>;

/**
 * Returns a function for a form that creates one record. If the reply is lost, the function looks for the record, and
 * looks again before the next attempt. Rejects like `send`, or if the lookup fails too.
 */
export function creator(): CreateOnce {
  let mayBeThere = false;
  return async ({ send, find }) => {
    const look = () =>
      find().catch(() => {
        throw Object.assign(new Error('Neither answer came'), { msg: i18n.t('common:may_be_saved') });
      });
    const made = mayBeThere ? await look() : undefined;
    if (made) return made;
    try {
      return await send();
    } catch (failure) {
      if (!isReplyLost(failure)) throw failure;
      mayBeThere = true;
      const found = await look();
      if (!found) throw failure;
      return found;
    }
  };
}
