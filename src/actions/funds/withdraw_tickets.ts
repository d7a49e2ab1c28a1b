import { QOVA_CONFIG } from '@/config/qova_config';
import { type EngineWithdrawTicket, getField, type Withdrawal } from '@/services/trading/engine_tickets';
import type { AppStore } from '@/stores/app_store';
import type { LostWithdrawal } from '@/stores/lost_replies';
import { isAmountSent } from '@/utils/decimal';
import type { Page } from '@/utils/newest_first';
import { askNow } from '../requests/ask_now';

const PAGE = 30;

/**
 * All of a product's withdrawals, in whatever order the engine lists them; one without a name is among them as nothing.
 * Rejects when they can't be read at once.
 */
export async function fetchWithdrawTickets(
  appStore: AppStore,
  accountId: number,
  productId: number,
): Promise<Page<EngineWithdrawTicket>> {
  const read = new Map<TicketId | undefined, EngineWithdrawTicket | undefined>();
  for (let startIndex = 0; ; startIndex += PAGE) {
    const page = { OmsId: QOVA_CONFIG.apConfig.omsId, accountId, startIndex, limit: PAGE, productId };
    const tickets = await askNow(appStore, 'GetWithdrawTickets', page);
    const before = read.size;
    for (const ticket of tickets) read.set(namesOf(ticket)[0], ticket);
    if (tickets.length < PAGE) return [...read.values()];
    if (read.size === before) throw new Error('The engine sends one page of withdrawals again and again');
  }
}

type TicketId = LostWithdrawal['known'][number];

/** Either of them names it, and the engine may tell the other one later. */
export const namesOf = (ticket?: EngineWithdrawTicket): TicketId[] =>
  [ticket?.TicketNumber, ticket?.RequestCode || undefined].filter((name) => name !== undefined);

/** Whether a ticket that wasn't there before is the one for this withdrawal. A refused one is as good as none. */
export function isTicketOf({ amount, address }: Withdrawal, ticket: EngineWithdrawTicket): boolean {
  const goesTo = getField(ticket.WithdrawTransactionDetails, 'ExternalAddress');
  return (
    (ticket.Amount === undefined || isAmountSent(amount, ticket.Amount)) &&
    !/Reject|Cancel|Failed/.test(ticket.Status) &&
    (!address || !goesTo || goesTo.toLowerCase().includes(address.toLowerCase()))
  );
}
