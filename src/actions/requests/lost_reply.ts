import { alert } from '@/platform/alert';
import type { AppStore } from '@/stores/app_store';
import type { LostReply } from '@/stores/lost_replies';
import { i18n, type TextKey } from '@/translations';
import { createSessionCheck } from '../create_session_check';
import { showDialog } from '../show_dialog';
import { fetchWhenConnected } from './fetch_when_connected';
import type { MoneyResult } from './money_result';

/**
 * Sends a request that moves money, and keeps a record of it on the phone until the outcome is known. The app can
 * therefore look up the outcome even if it is closed before the reply arrives. `send` receives a promise that resolves
 * to false if the phone can't store the record.
 */
export async function sendRecorded<Lost extends LostReply>(
  { lostReplies }: AppStore,
  lost: Lost,
  send: (isStored: Promise<boolean>) => Promise<MoneyResult<Lost>>,
): Promise<MoneyResult<Lost>> {
  const isStored = lostReplies.save(lost).then(
    () => true,
    () => false,
  );
  const result = await send(isStored);
  if (result.kind !== 'lost') lostReplies.settle(lost);
  return result;
}

type Lookup<Found, Outcome> = {
  /**
   * Dialog that tells the user that the app doesn't know yet whether the exchange has carried out the request. It opens
   * before the app looks up the outcome.
   */
  unknownOutcome: { title: TextKey; message: TextKey };
  /**
   * Fetches records that show whether the exchange has carried out the request, such as the account's latest orders.
   * Must reject when the engine session ends.
   */
  fetchRecords: () => Promise<Found | undefined>;
  /**
   * Tells the user whether the exchange has carried out the request. `found` contains the records that `fetchRecords`
   * returned, or is undefined if the engine refused to send them.
   */
  showOutcome: (found: Found | undefined) => Promise<Outcome>;
};

/**
 * Looks up the outcome of a request that moves money and whose reply was lost. Waits for an engine session if
 * necessary. Returns undefined if the user signs out or switches accounts during the lookup.
 */
export async function lookUpLostReply<Found, Outcome>(
  appStore: AppStore,
  lost: LostReply,
  { unknownOutcome, fetchRecords, showOutcome }: Lookup<Found, Outcome>,
  isResumed: boolean,
): Promise<Outcome | undefined> {
  const { lostReplies } = appStore;
  const isSameSession = createSessionCheck(appStore);
  const isAccountActive = () => isSameSession() && appStore.isActive(lost.accountId);
  lostReplies.claim(lost);
  try {
    if (isAccountActive() && !isResumed) await showDialog(unknownOutcome.title, unknownOutcome.message);
    const found = isAccountActive()
      ? await fetchWhenConnected(appStore, lost.accountId, fetchRecords)
      : undefined;
    if (!isAccountActive()) return undefined;
    const outcome = await showOutcome(found);
    lostReplies.settle(lost);
    return outcome;
  } finally {
    lostReplies.release(lost);
  }
}

/**
 * Maximum time in ms that a request may wait in the phone's send buffer after the connection is lost. During this time,
 * the request can still reach the exchange.
 */
const DELIVERY_MS = 15 * 60_000;

/** Returns true if the exchange may still carry out a request that is missing from its records. */
export const mayStillArrive = ({ mayArrive, at }: LostReply): boolean =>
  Boolean(mayArrive) && Date.now() - at < DELIVERY_MS;

/** Returns true, and asks the user to wait, while the outcome of an earlier request is being looked up. */
export function mustWaitForOutcome(
  { lostReplies, userStore }: AppStore,
  kind: LostReply['kind'],
  reason: TextKey,
): boolean {
  const isUnsettled = lostReplies.isUnsettled(kind, userStore.accountId);
  if (isUnsettled) alert('', i18n.t(reason));
  return isUnsettled;
}
