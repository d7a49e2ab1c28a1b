import type { AppStore } from '@/stores/app_store';
import type { LostReply } from '@/stores/lost_replies';
import type { TextKey } from '@/translations';

/** Result of every request that moves money. */
export type MoneyResult<Lost extends LostReply | undefined = undefined> =
  | { kind: 'done' }
  /** The exchange refused the request. `reason` is empty if the exchange gave none. */
  | { kind: 'refused'; reason: string }
  /** The exchange never got the request. */
  | { kind: 'not_sent'; reason?: TextKey }
  /** The money may have moved. Look up the outcome, and never send the request again. */
  | { kind: 'lost'; lost: Lost };

/** Simplified result for a form. The form stays open after `refused`, and closes after the other results. */
export type FormOutcome = 'done' | 'refused' | 'lost';

/**
 * Converts the result of a request to the outcome for the form that sent it. Returns `refused` if the exchange refused
 * the request, or if nothing was sent. Also returns `refused` if the user has signed out or switched accounts, so that
 * the caller shows no message about the request.
 */
export const getFormOutcome = (
  { isActive }: AppStore,
  accountId: number,
  { kind }: MoneyResult<LostReply | undefined>,
): FormOutcome => (kind === 'not_sent' || !isActive(accountId) ? 'refused' : kind);
