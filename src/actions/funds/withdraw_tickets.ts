import { OmsService } from '@/services/oms_service';
import { type EngineWithdrawTicket, memberOf, type Withdrawal } from '@/services/trading/engine_tickets';
import type { AppStore } from '@/stores/app_store';
import { decimal } from '@/utils/decimal';
import { askNow } from '../ask_now';

/** The latest of them will do to tell a new one by. */
const LATEST = 50;

/** A product's latest withdrawals. Rejects when they can't be read at once. */
export async function readWithdrawTickets(appStore: AppStore, accountId: number, productId: number) {
  const page = { OmsId: OmsService.id, accountId, startIndex: 0, limit: LATEST, productId };
  const tickets = await askNow(appStore, 'GetWithdrawTickets', page);
  if (!Array.isArray(tickets)) throw new Error('The engine sent no list of withdrawals');
  return tickets;
}

/** Whether a ticket that wasn't there before is the one for this withdrawal. A refused one is as good as none. */
export function isTicketOf({ amount, address }: Withdrawal, ticket: EngineWithdrawTicket): boolean {
  const goesTo = memberOf(ticket.WithdrawTransactionDetails, 'ExternalAddress');
  return (
    decimal(ticket.Amount).eq(decimal(amount)) &&
    !/Reject|Cancel|Failed/.test(ticket.Status) &&
    (!address || !goesTo || goesTo.toLowerCase().includes(address.toLowerCase()))
  );
}
