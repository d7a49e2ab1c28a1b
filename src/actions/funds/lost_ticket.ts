import type { EngineWithdrawTicket } from '@/services/trading/engine_tickets';
import type { AppStore } from '@/stores/app_store';
import type { LostWithdrawal } from '@/stores/lost_replies';
import type { Page } from '@/utils/newest_first';
import { followLost } from '../requests/lost_reply';
import { tell } from '../tell';
import { fetchWithdrawTickets, isTicketOf, namesOf } from './withdraw_tickets';

/**
 * Tells what became of a withdrawal whose reply got lost, and gives whether it is known to be there; that alone is left
 * to whoever still waits for it.
 */
export async function followLostTicket(
  appStore: AppStore,
  lost: LostWithdrawal,
  isLater = false,
): Promise<boolean> {
  const { accountId, withdrawal } = lost;
  const lookUp = {
    unknown: { title: 'withdrawal:unknown_title', message: 'withdrawal:unknown' } as const,
    read: () => fetchWithdrawTickets(appStore, accountId, withdrawal.productId),
    conclude: async (tickets?: Page<EngineWithdrawTicket>) => {
      appStore.userStore.getAccountPosition(accountId);
      const isTaken = await conclude(lost, tickets);
      if (isTaken && isLater) await tell('send_receive:alert_done_title', 'withdrawal:taken');
      return isTaken;
    },
  };
  return (await followLost(appStore, lost, lookUp, isLater)) ?? false;
}

/** So long a phone may go on trying to deliver what was written to a dead line. */
const DELIVERY_MS = 15 * 60_000;

async function conclude(
  { withdrawal, known, mayArrive, at }: LostWithdrawal,
  tickets?: Page<EngineWithdrawTicket>,
): Promise<boolean> {
  const isKnown = (ticket: EngineWithdrawTicket) => namesOf(ticket).some((name) => known.includes(name));
  if (tickets?.some((one) => one && !isKnown(one) && isTicketOf(withdrawal, one))) return true;
  if (!tickets || tickets.includes(undefined)) await tell('withdrawal:unknown_title', 'withdrawal:unread');
  else if (mayArrive && Date.now() - at < DELIVERY_MS)
    await tell('withdrawal:unknown_title', 'withdrawal:may_arrive');
  else await tell('withdrawal:not_sent_title', 'withdrawal:not_taken');
  return false;
}
