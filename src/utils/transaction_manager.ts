/*
 * Turns a transaction's type, side and status into what a list row shows: a translated status text
 * and an arrow icon. `getTransactionStatus` first picks the status that counts and passes it to
 * `getStatus`, which looks up the text key and translates it at each call. `returnIfMade` takes
 * the icon that `getIconByTransaction` has chosen, so the direction is decided in one place.
 */
import { i18n, type Phrase, phrase, type TextKey } from '@/translations';
import {
  type TicketStatus,
  TransactionIcon,
  type TransactionSide,
  TransactionType,
} from './transaction_vocabulary';

type Transaction = { type: TransactionType; side?: TransactionSide; status?: string };

/**
 * The `Record` type makes the compiler demand a text for each ticket status, so a name added to
 * either ticket enumeration must be added here too. Several internal steps share one text.
 */
const STATUS_TEXTS: Record<TicketStatus, TextKey> = {
  New: 'wallet:ticket.new',
  Delayed: 'wallet:ticket.delayed',
  Rejected: 'wallet:ticket.rejected',
  AmlRejected: 'wallet:ticket.rejected',
  LimitsRejected: 'wallet:ticket.rejected',
  UserCancelled: 'wallet:ticket.cancelled',
  Pending2Fa: 'wallet:ticket.confirm_email',
  FullyProcessed: 'wallet:ticket.fully_processed',
  Accepted: 'wallet:ticket.accepted',
  AutoAccepted: 'wallet:ticket.accepted',
  Submitted: 'wallet:ticket.processing',
  AdminProcessing: 'wallet:ticket.processing',
  AmlAccepted: 'wallet:ticket.processing',
  SystemProcessing: 'wallet:ticket.processing',
  AmlProcessing: 'wallet:ticket.processing',
  AmlFailed: 'wallet:ticket.processing',
  LimitsAccepted: 'wallet:ticket.processing',
  Confirmed: 'wallet:ticket.processing',
  ManuallyConfirmed: 'wallet:ticket.processing',
  Confirmed2Fa: 'wallet:ticket.processing',
  AmlRegistered: 'wallet:ticket.processing',
  AmlAddressVerificationProcessing: 'wallet:ticket.processing',
  AmlAcceptedOverride: 'wallet:ticket.processing',
  AvsPending: 'wallet:ticket.processing',
  Pending: 'wallet:ticket.pending',
  Failed: 'wallet:ticket.admin_processing', // the exchange's staff handles failed deposits and withdrawals
  AdminCancelled: 'wallet:ticket.admin_cancelled',
  ManualReview: 'wallet:ticket.manual_review',
};

export const TransactionManager = {
  /** Returns the text that the app shows for a ticket's status, or undefined if the status is unknown. */
  getStatus: (status = ''): Phrase | undefined =>
    Object.hasOwn(STATUS_TEXTS, status) ? phrase(i18n.t(STATUS_TEXTS[status as TicketStatus])) : undefined,

  // Trades and transfers show as fully processed whatever their `status` says. Other types use
  // their own status, and without one the result is undefined.
  getTransactionStatus: ({ type, status }: Transaction): Phrase | undefined =>
    TransactionManager.getStatus(
      type === TransactionType.Trade || type === TransactionType.Transfer ? 'FullyProcessed' : status,
    ),

  getIconByTransaction({ type, side }: Pick<Transaction, 'type' | 'side'>): TransactionIcon {
    // A trade without a side counts as incoming; only "Sell" makes it outgoing. Types other than
    // deposits and trades, including the holds, get the outgoing arrow.
    const comesIn = type === TransactionType.Deposit || (type === TransactionType.Trade && side !== 'Sell');
    return comesIn ? TransactionIcon.Received : TransactionIcon.Made;
  },

  /** Returns `value`, such as a style, if a transaction's icon stands for outgoing money. Otherwise, returns false. */
  returnIfMade: <Value>(icon: string, value: Value): Value | false => icon === TransactionIcon.Made && value,
};
