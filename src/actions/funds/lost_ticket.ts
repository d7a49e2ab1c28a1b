import type { EngineWithdrawTicket } from '@/services/trading/engine_tickets';
import type { AppStore } from '@/stores/app_store';
import type { LostWithdrawal } from '@/stores/lost_replies';
import type { Page } from '@/utils/list_source';
import { lookUpLostReply, mayStillArrive } from '../requests/lost_reply';
import { showDialog } from '../show_dialog';
import { fetchWithdrawTickets, getTicketIds, isMatchingTicket, isRejectedTicket } from './withdraw_tickets';

/**
 * Looks up a withdrawal whose reply was lost. Returns true if the exchange has accepted the withdrawal, and otherwise
 * shows a message. `isResumed` is true after a restart or a new sign-in. An accepted withdrawal then also needs a
 * message, because the form that sent it is closed.
 */
export async function lookUpLostTicket(
  appStore: AppStore,
  lost: LostWithdrawal,
  isResumed = false,
): Promise<boolean> {
  const { accountId, withdrawal } = lost;
  const lookup = {
    unknownOutcome: { title: 'withdrawal:unknown_title', message: 'withdrawal:unknown' } as const,
    fetchRecords: () => fetchWithdrawTickets(appStore, accountId, withdrawal.productId),
    showOutcome: async (tickets?: Page<EngineWithdrawTicket>) => {
      appStore.userStore.getAccountPosition(accountId);
      const isAccepted = await checkTickets(lost, tickets);
      if (isAccepted && isResumed) await showDialog('send_receive:alert_done_title', 'withdrawal:taken');
      return isAccepted;
    },
  };
  return (await lookUpLostReply(appStore, lost, lookup, isResumed)) ?? false;
}

/**
 * Returns true if the tickets include the withdrawal whose reply was lost. Otherwise, shows what is known about that
 * withdrawal.
 */
async function checkTickets(lost: LostWithdrawal, tickets?: Page<EngineWithdrawTicket>): Promise<boolean> {
  const { withdrawal, known } = lost;
  const isKnown = (ticket: EngineWithdrawTicket) => getTicketIds(ticket).some((name) => known.includes(name));
  const found = (tickets ?? [])
    .filter((ticket) => ticket !== undefined)
    .filter((ticket) => !isKnown(ticket) && isMatchingTicket(withdrawal, ticket));
  if (found.some((ticket) => !isRejectedTicket(ticket))) return true;
  // A rejected withdrawal without an amount may not be the one whose reply was lost.
  const isRejected = found.some((ticket) => ticket.Amount !== undefined);
  if (!tickets || tickets.includes(undefined))
    await showDialog('withdrawal:unknown_title', 'withdrawal:unread');
  else if (!isRejected && mayStillArrive(lost))
    await showDialog('withdrawal:unknown_title', 'withdrawal:may_arrive');
  else await showDialog('withdrawal:not_sent_title', 'withdrawal:not_taken');
  return false;
}
