import type { EngineWithdrawTicket } from '@/services/trading/engine_tickets';
import type { AppStore } from '@/stores/app_store';
import { onceConnected } from '../once_connected';
import { tell } from '../tell';
import { isTicketOf, readWithdrawTickets, type Withdrawal } from './withdraw_tickets';

/** With what was there before, by which a new ticket is told. */
export type LostReply = { earlier: readonly EngineWithdrawTicket[]; mayArrive?: boolean };

/**
 * For a withdrawal whose reply got lost: it may have been taken, and is never sent again. Says so, looks it up once the
 * engine can be asked, and gives whether it is there; the person has read so when it isn't. One that may still be on
 * its way isn't called lost because it can't be found.
 */
export async function followLostTicket(
  appStore: AppStore,
  accountId: number,
  withdrawal: Withdrawal,
  { earlier, mayArrive }: LostReply,
): Promise<boolean> {
  const isConcerned = () => appStore.isActive(accountId);
  await tell('withdrawal:unknown_title', 'withdrawal:unknown');
  const tickets = await onceConnected(appStore, accountId, () =>
    readWithdrawTickets(appStore, accountId, withdrawal.productId),
  );
  if (!isConcerned()) return false;
  appStore.userStore.getAccountPosition(accountId);
  const known = new Set(earlier.map(({ TicketNumber }) => TicketNumber));
  if (tickets?.some((one) => !known.has(one.TicketNumber) && isTicketOf(withdrawal, one))) return true;
  if (!tickets) await tell('withdrawal:unknown_title', 'withdrawal:unread');
  else if (mayArrive) await tell('withdrawal:unknown_title', 'withdrawal:may_arrive');
  else await tell('withdrawal:not_sent_title', 'withdrawal:not_taken');
  return false;
}
