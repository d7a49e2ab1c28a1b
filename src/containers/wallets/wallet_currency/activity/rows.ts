import { OmsService } from '@/services/oms_service';
import {
  type EngineDepositTicket,
  type EngineLedgerEntry,
  type EngineWithdrawTicket,
  getField,
} from '@/services/trading/engine_tickets';
import { TransactionManager } from '@/utils/transaction_manager';

// What the rows of the lists show of the engine's records.

/** A ticket of a product that is no longer configured names itself. */
const symbolOf = ({ AssetId, AssetName }: EngineDepositTicket | EngineWithdrawTicket) =>
  OmsService.getProduct(AssetId)?.symbol ?? AssetName;

export const depositRow = (ticket: EngineDepositTicket) => ({
  ticketId: ticket.TicketNumber,
  status: ticket.Status,
  name: ticket.AssetName || symbolOf(ticket),
  quantity: ticket.Amount,
  date: ticket.CreatedTimestamp,
  txId: getField(ticket.DepositInfo, 'TXId'),
});

export const withdrawRow = (ticket: EngineWithdrawTicket) => ({
  ticketId: ticket.TicketNumber,
  requestCode: ticket.RequestCode ?? '',
  status: TransactionManager.getStatus(ticket.Status) ?? '',
  possibilityRemove: !!ticket.RequestCode && ticket.Status === 'Pending2Fa',
  fee: ticket.FeeAmt,
  name: symbolOf(ticket),
  quantity: ticket.Amount,
  date: ticket.CreatedTimestamp,
  address: getField(ticket.WithdrawTransactionDetails, 'ExternalAddress'),
});

export const transactionRow = (entry: EngineLedgerEntry) => ({
  transactionType: entry.TransactionType,
  referenceType: entry.ReferenceType,
  quantity: entry.DR || entry.CR,
  balanceIncremented: entry.CR > 0,
  balance: entry.Balance,
  date: entry.TimeStamp,
  txId: entry.TransactionId,
});
