import { type LedgerEntry, ledgerOf } from '../funds/ledger';
import { cancel, type DepositTicket, depositsOf, type WithdrawTicket, withdrawalsOf } from '../funds/tickets';
import { productsOf, tradesOf } from '../funds/trades';
import type { GatewayArea, World } from '../types';
import { DONE } from './market_data';
import type { Payload } from './payload';
import { OMS_ID } from './records';

/** Methods for an account's history, in pages. Tickets start with the oldest, everything else with the newest. */
export const tickets: GatewayArea = {
  GetDepositTickets: (payload, _, world) =>
    page(payload, depositsOf(world, payload.accountId).reverse(), (ticket) => [ticket.productId]).map(
      (ticket) => depositRecord(ticket, world),
    ),

  GetWithdrawTickets: (payload, _, world) =>
    page(payload, withdrawalsOf(world, payload.accountId).reverse(), (ticket) => [ticket.productId]).map(
      (ticket) => withdrawRecord(ticket, world),
    ),

  GetAccountTransactions: (payload, _, world) =>
    page(payload, ledgerOf(world, payload.accountId), (entry) => [entry.productId]).map(entryRecord),

  GetAccountTrades: (payload, _, world) =>
    page(payload, tradesOf(world, payload.accountId), (trade) => productsOf(world, trade)),

  /** Works only while the confirmation mail is unanswered. */
  CancelWithdraw: (payload, _, world) => {
    const ticket = withdrawalsOf(world, payload.accountId).find(
      ({ requestCode }) => requestCode === payload.text('RequestCode'),
    );
    if (ticket?.status !== 'Pending2Fa')
      return { result: false, errormsg: 'This withdrawal can no longer be cancelled', errorcode: 104 };
    cancel(world, ticket);
    return DONE;
  },
};

/** Filters by product if the request names one. */
function page<Item>(payload: Payload, items: Item[], productsOf: (item: Item) => number[]): Item[] {
  const productId = payload.number('ProductId');
  const start = payload.number('StartIndex');
  const length = payload.number('Limit') || payload.number('Depth') || 100;
  return items
    .filter((item) => !productId || productsOf(item).includes(productId))
    .slice(start, start + length);
}

function ticketRecord(
  { id, accountId, productId, amount, createdAt }: DepositTicket | WithdrawTicket,
  world: World,
) {
  return {
    OMSId: OMS_ID,
    AccountId: accountId,
    TicketNumber: id,
    AssetId: productId,
    AssetName: world.config.products.find((product) => product.productId === productId)?.symbol ?? '',
    Amount: amount.toNumber(),
    CreatedTimestamp: new Date(createdAt).toISOString(),
  };
}

const depositRecord = (ticket: DepositTicket, world: World) => ({
  ...ticketRecord(ticket, world),
  Status: ticket.status,
  FeeAmt: 0,
  DepositInfo: JSON.stringify(ticket.info),
});

const withdrawRecord = (ticket: WithdrawTicket, world: World) => ({
  ...ticketRecord(ticket, world),
  Status: ticket.status,
  FeeAmt: ticket.fee.toNumber(),
  RequestCode: ticket.requestCode,
  TemplateForm: JSON.stringify(ticket.form),
  WithdrawTransactionDetails: JSON.stringify(ticket.details),
});

const entryRecord = ({ id, accountId, productId, reference, type, amount, balance, at }: LedgerEntry) => ({
  OMSId: OMS_ID,
  TransactionId: id,
  AccountId: accountId,
  ProductId: productId,
  ReferenceType: reference,
  TransactionType: type,
  CR: amount.gt(0) ? amount.toNumber() : 0,
  DR: amount.lt(0) ? amount.negated().toNumber() : 0,
  Balance: balance.toNumber(),
  TimeStamp: at,
});
