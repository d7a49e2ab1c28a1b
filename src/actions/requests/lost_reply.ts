import { alert } from '@/platform/alert';
import type { AppStore } from '@/stores/app_store';
import type { LostReply } from '@/stores/lost_replies';
import { i18n, type TextKey } from '@/translations';
import { ownSession } from '../own_session';
import { tell } from '../tell';
import { onceConnected } from './once_connected';

type LookUp<Found, Fate> = {
  /** First dialog. It says that the outcome is unknown. */
  unknown: { title: TextKey; message: TextKey };
  /** Fetches the records that show the outcome. Must reject when the engine session ends. */
  read: () => Promise<Found | undefined>;
  /** Shows the outcome. `found` is undefined if the engine refused to send the records. */
  conclude: (found: Found | undefined) => Promise<Fate>;
};

/**
 * Looks up the outcome of a request that moves money and whose reply was lost. Waits for an engine session if necessary.
 * Returns undefined if the account changes meanwhile. `followLostReplies` continues when the account is active again.
 */
export async function followLost<Found, Fate>(
  appStore: AppStore,
  lost: LostReply,
  { unknown, read, conclude }: LookUp<Found, Fate>,
  isLater = false,
): Promise<Fate | undefined> {
  const { lostReplies } = appStore;
  const isSameSession = ownSession(appStore);
  const isConcerned = () => isSameSession() && appStore.isActive(lost.accountId);
  lostReplies.hold(lost);
  try {
    if (isConcerned() && !isLater) await tell(unknown.title, unknown.message);
    const found = isConcerned() ? await onceConnected(appStore, lost.accountId, read) : undefined;
    if (!isConcerned()) return undefined;
    const fate = await conclude(found);
    lostReplies.settle(lost);
    return fate;
  } finally {
    lostReplies.release(lost);
  }
}

/** Returns true, and asks the user to wait, while the outcome of an earlier request is being looked up. */
export function mustWait(
  { lostReplies, userStore }: AppStore,
  kind: LostReply['kind'],
  reason: TextKey,
): boolean {
  const isUnsettled = lostReplies.isUnsettled(kind, userStore.accountId);
  if (isUnsettled) alert('', i18n.t(reason));
  return isUnsettled;
}
