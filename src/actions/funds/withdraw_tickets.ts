import { QOVA_CONFIG } from '@/config/qova_config';
import { type EngineWithdrawTicket, getField, type Withdrawal } from '@/services/trading/engine_tickets';
import type { AppStore } from '@/stores/app_store';
import type { LostWithdrawal } from '@/stores/lost_replies';
import { isAmountSent } from '@/utils/decimal';
import type { Page } from '@/utils/list_source';
import { requestNow } from '../requests/request_now';

const PAGE = 30;
/** Maximum number of pages to request at the same time. */
const MAX_PAGES = 8;

/**
 * Returns all of the account's withdrawals of a product, sorted as the engine lists them. Unreadable withdrawals are
 * undefined. Rejects if any page can't be loaded. Requests several pages at the same time, because users wait for this
 * list before their withdrawal is sent.
 */
export async function fetchWithdrawTickets(
  appStore: AppStore,
  accountId: number,
  productId: number,
): Promise<Page<EngineWithdrawTicket>> {
  const page = { OmsId: QOVA_CONFIG.apConfig.omsId, accountId, limit: PAGE, productId };
  const fetchPage = (index: number) =>
    requestNow(appStore, 'GetWithdrawTickets', { ...page, startIndex: index * PAGE });

  const loaded = new Map<TicketId | undefined, EngineWithdrawTicket | undefined>();
  for (let index = 0, count = 1; ; index += count, count = Math.min(2 * count, MAX_PAGES)) {
    const pages = await Promise.all(Array.from({ length: count }, (_, i) => fetchPage(index + i)));
    const before = loaded.size;
    for (const ticket of pages.flat()) loaded.set(getTicketIds(ticket)[0], ticket);
    if (pages.some(({ length }) => length < PAGE)) return [...loaded.values()];
    if (loaded.size === before) throw new Error('The engine returned the same page of withdrawals twice');
  }
}

/** Returns an account's withdrawals of a product, or undefined if they can't be loaded. */
export type GetWithdrawTickets = () => Promise<Page<EngineWithdrawTicket> | undefined>;

/**
 * Starts loading an account's withdrawals of a product, and returns a function that waits for them. If they have failed
 * to load, this function tries once more.
 */
export function prefetchWithdrawTickets(
  ...request: Parameters<typeof fetchWithdrawTickets>
): GetWithdrawTickets {
  const load = () => fetchWithdrawTickets(...request).catch(() => undefined);
  const prefetched = load();
  return async () => (await prefetched) ?? load();
}

type TicketId = LostWithdrawal['known'][number];

/**
 * Returns the ticket number and the request code of a withdrawal, if known. The engine may first send only one of them.
 */
export const getTicketIds = (ticket?: EngineWithdrawTicket): TicketId[] =>
  [ticket?.TicketNumber, ticket?.RequestCode || undefined].filter((name) => name !== undefined);

/** Returns true if a ticket has the amount and address of a withdrawal. A missing field counts as a match. */
export function isMatchingTicket({ amount, address }: Withdrawal, ticket: EngineWithdrawTicket): boolean {
  const destination = getField(ticket.WithdrawTransactionDetails, 'ExternalAddress');
  return (
    (ticket.Amount === undefined || isAmountSent(amount, ticket.Amount)) &&
    (!address || !destination || destination.toLowerCase().includes(address.toLowerCase()))
  );
}

/**
 * Returns true if a withdrawal was rejected or cancelled. A failed withdrawal isn't rejected, because the exchange's
 * staff can still complete it.
 */
export const isRejectedTicket = ({ Status }: EngineWithdrawTicket) => /Reject|Cancel/.test(Status);
