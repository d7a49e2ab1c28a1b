/*
 * Defines the four kinds of wallet activity and binds each to the shared ActivityList. A
 * definition says how to request a page for an account and product, how to key a row and how to
 * draw it. The list supplies the start index and the drawing context. Engine records pass through
 * the mappers in `rows` before they reach an item component, except trades, which are spread as
 * they arrive.
 */
import { DepositItem } from '@/components/list_items/deposit_item';
import { TradeItem } from '@/components/list_items/trade_item';
import { TransactionItem } from '@/components/list_items/transaction_item/transaction_item';
import { WithdrawItem } from '@/components/list_items/withdraw_item';
import { QOVA_CONFIG } from '@/config/qova_config';
import { OmsService } from '@/services/oms_service';
import type { EngineDepositTicket, EngineWithdrawTicket } from '@/services/trading/engine_tickets';
import { WebSocketManager } from '@/services/web_socket_manager';
import { type Activity, ActivityList, type ListProps } from './activity_list';
import { toDepositRow, toTransactionRow, toWithdrawalRow } from './rows';

// Returns `activity` unchanged. The call makes TypeScript infer the row type of the list.
const defineActivity = <Row,>(activity: Activity<Row>) => activity;

const { omsId } = QOVA_CONFIG.apConfig;
/**
 * A page size is used twice in its definition, as `size` and in the request, so that both change
 * together. The ticket requests send it as `limit`, the other two as `depth`.
 */
const TICKETS = 30;
const TRADES = 30;
const ENTRIES = 25;

/**
 * Returns a unique key for a row of the list. The time alone isn't unique, because two deposits or withdrawals can have
 * the same time.
 */
const ticketKey = ({ CreatedTimestamp, TicketNumber }: EngineDepositTicket | EngineWithdrawTicket) =>
  `${CreatedTimestamp} ${TicketNumber}`;

const transactions = defineActivity({
  size: ENTRIES,
  fetchPage: ({ accountId, productId }, startIndex) =>
    WebSocketManager.request('GetAccountTransactions', {
      OmsId: omsId,
      accountId,
      startIndex,
      depth: ENTRIES,
      productId,
    }),
  // The balance separates entries that share an id and a time: id 7 at time 100 with the balances
  // 5 and 4 gives "7 100 5" and "7 100 4".
  keyOf: ({ TransactionId, TimeStamp, Balance }) => `${TransactionId} ${TimeStamp} ${Balance}`,
  // The mapped row has no name, so the symbol is looked up by the list's product id. A product
  // that isn't configured gives an empty name.
  draw: (entry, { productId, productDecimals, isLast }) => (
    <TransactionItem
      {...toTransactionRow(entry)}
      name={OmsService.getProduct(productId)?.symbol ?? ''}
      productDecimals={productDecimals}
      isLast={isLast}
    />
  ),
  notFound: 'wallet:transactions_not_found',
});

const trades = defineActivity({
  size: TRADES,
  fetchPage: ({ accountId, productId }, startIndex) =>
    WebSocketManager.request('GetAccountTrades', {
      omsId,
      accountId,
      ProductId: productId,
      startIndex,
      depth: TRADES,
    }),
  keyOf: ({ TradeTimeMS, TradeId }) => `${TradeTimeMS}${TradeId}`,
  // The trade's own fields become the item's props. `isLast` comes after the spread, so it wins
  // over a field of the same name.
  draw: (trade, { isLast }) => <TradeItem {...trade} isLast={isLast} />,
  notFound: 'wallet:trades_not_found',
});

const deposits = defineActivity({
  size: TICKETS,
  fetchPage: ({ accountId, productId }, startIndex) =>
    WebSocketManager.request('GetDepositTickets', {
      OmsId: omsId,
      operatorId: 1,
      accountId,
      startIndex,
      limit: TICKETS,
      productId,
    }),
  keyOf: ticketKey,
  draw: (ticket, { productDecimals, isLast }) => (
    <DepositItem {...toDepositRow(ticket)} productDecimals={productDecimals} isLast={isLast} />
  ),
  notFound: 'deposit:not_found',
});

const withdrawals = defineActivity({
  size: TICKETS,
  fetchPage: ({ accountId, productId }, startIndex) =>
    WebSocketManager.request('GetWithdrawTickets', {
      OmsId: omsId,
      accountId,
      startIndex,
      limit: TICKETS,
      productId,
    }),
  keyOf: ticketKey,
  // `toWithdrawalRow` decides whether the ticket can be removed, while `cancel` comes from the
  // list's drawing context.
  draw: (ticket, { productDecimals, isLast, cancel }) => (
    <WithdrawItem
      {...toWithdrawalRow(ticket)}
      productDecimals={productDecimals}
      isLast={isLast}
      removeWithdrawTicket={cancel}
    />
  ),
  notFound: 'wallet:withdrawals_not_found',
});

export const Transactions = (props: ListProps) => <ActivityList activity={transactions} {...props} />;
export const Trades = (props: ListProps) => <ActivityList activity={trades} {...props} />;
export const Deposits = (props: ListProps) => <ActivityList activity={deposits} {...props} />;
export const Withdrawals = (props: ListProps) => <ActivityList activity={withdrawals} {...props} />;
