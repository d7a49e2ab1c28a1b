/*
 * Maps raw engine records to the flat props of the activity items. Missing request codes, unknown
 * withdrawal states and absent transaction details become empty strings.
 */
import { OmsService } from '@/services/oms_service';
import {
  type EngineDepositTicket,
  type EngineLedgerEntry,
  type EngineWithdrawTicket,
  getField,
} from '@/services/trading/engine_tickets';
import { TransactionManager } from '@/utils/transaction_manager';

/**
 * Returns the symbol of the deposited or withdrawn product. If the product is no longer configured, returns the name
 * that the engine sent.
 */
const getSymbol = ({ AssetId, AssetName }: EngineDepositTicket | EngineWithdrawTicket) =>
  OmsService.getProduct(AssetId)?.symbol ?? AssetName;

/**
 * A deposit prefers the engine's own name and looks up the product if that name is empty.
 * Withdrawals do the reverse.
 */
export const toDepositRow = (ticket: EngineDepositTicket) => ({
  ticketId: ticket.TicketNumber,
  status: ticket.Status,
  name: ticket.AssetName || getSymbol(ticket),
  quantity: ticket.Amount,
  date: ticket.CreatedTimestamp,
  txId: getField(ticket.DepositInfo, 'TXId'),
});

/**
 * Removal needs a request code, which the cancel call takes, and the raw engine state
 * `Pending2Fa`. The translated `status` isn't compared.
 */
export const toWithdrawalRow = (ticket: EngineWithdrawTicket) => ({
  ticketId: ticket.TicketNumber,
  requestCode: ticket.RequestCode ?? '',
  status: TransactionManager.getStatus(ticket.Status) ?? '',
  possibilityRemove: !!ticket.RequestCode && ticket.Status === 'Pending2Fa',
  fee: ticket.FeeAmt,
  name: getSymbol(ticket),
  quantity: ticket.Amount,
  date: ticket.CreatedTimestamp,
  address: getField(ticket.WithdrawTransactionDetails, 'ExternalAddress'),
});

/**
 * `quantity` takes DR unless it is zero, so DR 0 and CR 5 give 5 with an increased balance. If
 * both are zero, the quantity is 0 and the balance counts as not increased.
 */
export const toTransactionRow = (entry: EngineLedgerEntry) => ({
  transactionType: entry.TransactionType,
  referenceType: entry.ReferenceType,
  quantity: entry.DR || entry.CR,
  balanceIncremented: entry.CR > 0,
  balance: entry.Balance,
  date: entry.TimeStamp,
  txId: entry.TransactionId,
});
