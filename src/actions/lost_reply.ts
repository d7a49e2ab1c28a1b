import { alert } from '@/platform/alert';
import type { AppStore } from '@/stores/app_store';
import type { LostReply } from '@/stores/lost_replies';
import { i18n, type TextKey } from '@/translations';
import { onceConnected } from './once_connected';
import { ownSession } from './own_session';
import { tell } from './tell';

type LookUp<Found, Fate> = {
  /** What the person reads first; it says that the outcome is unknown. */
  unknown: { title: TextKey; message: TextKey };
  /** Reads what tells the outcome. It must give up with the engine session. */
  read: () => Promise<Found | undefined>;
  /** Says what became of it; nothing was found when the engine refused to tell. */
  conclude: (found: Found | undefined) => Promise<Fate>;
};

/**
 * For what moves money and was left without an answer: it may have been carried out, and is never sent again. Says so,
 * looks it up once the engine can be asked, and gives what became of it. Nothing once its account is no longer in front:
 * it is looked up when that comes back.
 */
export async function followLost<Found, Fate>(
  appStore: AppStore,
  lost: LostReply,
  { unknown, read, conclude }: LookUp<Found, Fate>,
  isLater = false,
): Promise<Fate | undefined> {
  const { lostReplies } = appStore;
  const lasts = ownSession(appStore);
  const isConcerned = () => lasts() && appStore.isActive(lost.accountId);
  lostReplies.hold(lost);
  try {
    if (isConcerned() && !isLater) await tell(unknown.title, unknown.message);
    const found = isConcerned() ? await onceConnected(appStore, lost.accountId, read) : undefined;
    if (!isConcerned()) return undefined;
    const fate = await conclude(found);
    lostReplies.settle(lost);
    return fate;
  } finally {
    lostReplies.letGo(lost);
  }
}

/** Whether an earlier one of the active account is still looked up; the person is told to wait. */
export function mustWait(
  { lostReplies, userStore }: AppStore,
  kind: LostReply['kind'],
  reason: TextKey,
): boolean {
  const isUnsettled = lostReplies.isUnsettled(kind, userStore.accountId);
  if (isUnsettled) alert('', i18n.t(reason));
  return isUnsettled;
}
