/*
 * Answers requests for an account's deposits, withdrawals, ledger entries and trades, and cancels
 * withdrawals. The lists come from the funds modules, go through a common filter and paging step,
 * and only then are converted to records, so the conversion is done just for the items on the
 * page. Trades are the exception, as they are returned without conversion.
 */
import { getLedgerOfAccount, type LedgerEntry } from '../funds/ledger';
import {
  cancelWithdrawal,
  type DepositTicket,
  getDeposits,
  getWithdrawals,
  type WithdrawTicket,
} from '../funds/tickets';
import { getProducts, getTrades } from '../funds/trades';
import type { GatewayArea, World } from '../types';
import { DONE } from './market_data';
import type { Payload } from './payload';
import { OMS_ID } from './records';

/** Gateway methods for an account's history. They return lists with the newest records first. */
export const tickets: GatewayArea = {
  GetDepositTickets: (payload, _, world) =>
    getPage(payload, getDeposits(world, payload.accountId), (ticket) => [ticket.productId]).map((ticket) =>
      toDepositRecord(ticket, world),
    ),

  GetWithdrawTickets: (payload, _, world) =>
    getPage(payload, getWithdrawals(world, payload.accountId), (ticket) => [ticket.productId]).map((ticket) =>
      toWithdrawRecord(ticket, world),
    ),

  GetAccountTransactions: (payload, _, world) =>
    getPage(payload, getLedgerOfAccount(world, payload.accountId), (entry) => [entry.productId]).map(
      toEntryRecord,
    ),

  // A trade can match by any of its products, while the items of the other lists have one product
  // each.
  GetAccountTrades: (payload, _, world) =>
    getPage(payload, getTrades(world, payload.accountId), (trade) => getProducts(world, trade)),

  /** Cancels a withdrawal that the user hasn't confirmed yet. */
  CancelWithdraw: (payload, _, world) => {
    // The search covers only the withdrawals of the request's account, so a code from another
    // account finds nothing.
    const ticket = getWithdrawals(world, payload.accountId).find(
      ({ requestCode }) => requestCode === payload.text('RequestCode'),
    );
    // This also covers an unknown code, because `ticket` is then undefined.
    if (ticket?.status !== 'Pending2Fa')
      return { result: false, errormsg: 'This withdrawal can no longer be cancelled', errorcode: 104 };
    cancelWithdrawal(world, ticket);
    return DONE;
  },
};

/** Returns the requested range of a list. If the request contains a product, omits items with other products. */
function getPage<Item>(payload: Payload, items: Item[], productsOf: (item: Item) => number[]): Item[] {
  // A missing product gives 0, which turns the filter off.
  const productId = payload.number('ProductId');
  const start = payload.number('StartIndex');
  const length = payload.number('Limit') || payload.number('Depth') || 100;
  // Filtering comes before slicing, so "StartIndex" counts only matching items. With a start of 10
  // and a limit of 5, the page has the matches 10 to 14, counted from 0.
  return items
    .filter((item) => !productId || productsOf(item).includes(productId))
    .slice(start, start + length);
}

function toTicketRecord(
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

/**
 * `DepositInfo` is a JSON string within the record, so clients have to parse it separately.
 */
const toDepositRecord = (ticket: DepositTicket, world: World) => ({
  ...toTicketRecord(ticket, world),
  Status: ticket.status,
  FeeAmt: 0,
  DepositInfo: JSON.stringify(ticket.info),
});

const toWithdrawRecord = (ticket: WithdrawTicket, world: World) => ({
  ...toTicketRecord(ticket, world),
  Status: ticket.status,
  FeeAmt: ticket.fee.toNumber(),
  RequestCode: ticket.requestCode,
  TemplateForm: JSON.stringify(ticket.form),
  WithdrawTransactionDetails: JSON.stringify(ticket.details),
});

/**
 * Splits the signed amount into two columns without a sign. An amount of -5 gives a `CR` of 0 and
 * a `DR` of 5, and an amount of 0 leaves both at 0.
 */
const toEntryRecord = ({ id, accountId, productId, reference, type, amount, balance, at }: LedgerEntry) => ({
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
