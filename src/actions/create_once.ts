import { isReplyLost } from '@/services/failure_text';
import { i18n } from '@/translations';

type Creation<Made> = {
  send: () => Promise<Made>;
  /** What it would have made, if that is there. */
  find: () => Promise<Made | undefined>;
};

export type CreateOnce = <Made>(creation: Creation<Made>) => Promise<Made>;

/**
 * For a form that makes one thing: when the answer gets lost, it is looked for, and once more before the next try.
 * Fails as `send` does, or because nobody can say.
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
