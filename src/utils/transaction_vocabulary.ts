import type { DepositTicketStatus, WithdrawTicketStatus } from 'engine_model/back_office/ticket_status';
import type { OrderSide } from 'engine_model/orders/enumerations';

export { DepositTicketStatus as DepositStatus } from 'engine_model/back_office/ticket_status';

/** Side of an order or trade, "Buy" or "Sell", as the trading engine names it. */
export type TransactionSide = keyof typeof OrderSide;

/** Names of the statuses that deposit and withdrawal tickets can have. */
export type TicketStatus = keyof typeof DepositTicketStatus | keyof typeof WithdrawTicketStatus;

export enum TransactionType {
  Trade = 1,
  Deposit = 2,
  Withdraw = 3,
  Transfer = 4,
  OrderHold = 5,
  WithdrawHold = 6,
  DepositHold = 7,
  MarginHold = 8,
  ManualHold = 9,
  ManualEntry = 10,
  MarginAcquisition = 11,
  MarginRelinquish = 12,
  MarginQuoteHold = 13,
}

/** Statuses of withdrawals. Unlike `TicketStatus`, they spell "Canceled" with one l. */
export enum WithdrawStatus {
  New = 0,
  AdminProcessing = 1,
  Accepted = 2,
  Rejected = 3,
  SystemProcessing = 4,
  FullyProcessed = 5,
  Failed = 6,
  Pending = 7,
  Pending2Fa = 8,
  AutoAccepted = 9,
  Delayed = 10,
  UserCanceled = 11,
  AdminCanceled = 12,
  AmlProcessing = 13,
  AmlAccepted = 14,
  AmlRejected = 15,
  AmlFailed = 16,
  LimitsAccepted = 17,
  LimitsRejected = 18,
  Submitted = 19,
  Confirmed = 20,
  ManuallyConfirmed = 21,
  Confirmed2Fa = 22,
  ManualReview = 23,
}

/** Names of the arrow icons for outgoing and incoming money, in the icon set "materialCommunity". */
export enum TransactionIcon {
  Made = 'call-made',
  Received = 'call-received',
}
