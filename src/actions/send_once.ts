import { alert } from '@/platform/alert';
import { getNetwork } from '@/platform/network';
import { isReplyLost } from '@/services/failure_text';
import type { AppStore } from '@/stores/app_store';
import { i18n, type TextKey } from '@/translations';
import { tellFailure } from './tell_failure';
import { underCover } from './under_cover';

export type Outcome =
  | 'done'
  /** Nothing has happened, and what was entered can be sent again; or nobody waits for it any more. */
  | 'refused'
  /** It may have been carried out: tell the person where it would show. */
  | 'lost';

type Telling = {
  tellRefusal?: (failure: unknown) => void;
  /** What somebody reads who is offline. */
  notSent?: { title: TextKey; message: TextKey };
  /** Takes the touches without showing the loader. */
  isUnseen?: boolean;
};

const NOT_SENT = { title: 'common:no_connection', message: 'common:not_sent' } as const;

/** Sends what moves money over REST, once, with the screen covered. All but a lost reply is told. */
export async function sendOnce(
  appStore: AppStore,
  send: () => Promise<unknown>,
  { tellRefusal = tellFailure, notSent = NOT_SENT, isUnseen }: Telling = {},
): Promise<Outcome> {
  const { accountId } = appStore.userStore;
  const sendNow = async (): Promise<Outcome> => {
    if (!(await getNetwork()).isConnected) {
      alert(i18n.t(notSent.title), i18n.t(notSent.message));
      return 'refused';
    }
    await send();
    return appStore.isActive(accountId) ? 'done' : 'refused';
  };
  try {
    return await underCover(appStore, sendNow, { isUnseen });
  } catch (failure) {
    if (!appStore.isActive(accountId)) return 'refused';
    if (isReplyLost(failure)) return 'lost';
    tellRefusal(failure);
    return 'refused';
  }
}
