import { isReplyLost } from '@/services/failure_text';
import { i18n } from '@/translations';

type Creation<Created> = {
  send: () => Promise<Created>;
  /**
   * Looks for the record on the server, to find out whether a request with a lost reply has created it. Returns
   * undefined if the record doesn't exist.
   */
  find: () => Promise<Created | undefined>;
};

export type CreateOnce = <Made>(creation: Creation<Made>) => Promise<Made>;

/**
 * Returns a function that creates one record, such as a contact, and never creates it twice. If the reply is lost, the
 * function checks whether the record exists, and checks again before the next attempt. Rejects if the request or that
 * check fails.
 */
export function makeCreateOnce(): CreateOnce {
  let mayExist = false;
  return async ({ send, find }) => {
    const findRecord = () =>
      find().catch(() => {
        throw Object.assign(new Error('The app could not find out whether the record was created'), {
          msg: i18n.t('common:may_be_saved'),
        });
      });
    const existing = mayExist ? await findRecord() : undefined;
    if (existing) return existing;
    try {
      return await send();
    } catch (failure) {
      if (!isReplyLost(failure)) throw failure;
      mayExist = true;
      const found = await findRecord();
      if (!found) throw failure;
      return found;
    }
  };
}
