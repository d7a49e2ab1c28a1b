import { type Phrase, phrase } from '@/translations';
import {
  type TicketStatus,
  TransactionIcon,
  TransactionSide,
  TransactionType,
} from './transaction_vocabulary';

type Transaction = { type: TransactionType; side?: string; status?: string };

const PROCESSING = phrase('Processing');
const REJECTED = phrase('Rejected');
const ACCEPTED = phrase('Accepted');
const FULLY_PROCESSED = phrase('Fully Processed');

const STATUS_TEXTS: Record<TicketStatus, Phrase> = {
  New: phrase('New'),
  Delayed: phrase('Delayed'),
  Rejected: REJECTED,
  AmlRejected: REJECTED,
  LimitsRejected: REJECTED,
  UserCancelled: phrase('Cancelled'),
  Pending2Fa: phrase('Confirm Email'),
  FullyProcessed: FULLY_PROCESSED,
  Accepted: ACCEPTED,
  AutoAccepted: ACCEPTED,
  Submitted: PROCESSING,
  AdminProcessing: PROCESSING,
  AmlAccepted: PROCESSING,
  SystemProcessing: PROCESSING,
  AmlProcessing: PROCESSING,
  AmlFailed: PROCESSING,
  LimitsAccepted: PROCESSING,
  Confirmed: PROCESSING,
  ManuallyConfirmed: PROCESSING,
  Confirmed2Fa: PROCESSING,
  Pending: phrase('Pending'),
  Failed: phrase('Admin Processing'), // the exchange's staff looks into it
  AdminCancelled: phrase('Admin Canceled'),
  ManualReview: phrase('Manual Review'),
};

export const TransactionManager = {
  /** What a person reads for a ticket's status; nothing for an unknown one. */
  getStatus: (status = ''): Phrase | undefined =>
    Object.hasOwn(STATUS_TEXTS, status) ? STATUS_TEXTS[status as TicketStatus] : undefined,

  getTransactionStatus: ({ type, status }: Transaction): Phrase | undefined =>
    type === TransactionType.Trade || type === TransactionType.Transfer
      ? FULLY_PROCESSED
      : TransactionManager.getStatus(status),

  getIconByTransaction({ type, side }: Pick<Transaction, 'type' | 'side'>): TransactionIcon {
    const comesIn =
      type === TransactionType.Deposit || (type === TransactionType.Trade && side !== TransactionSide.Sell);
    return comesIn ? TransactionIcon.Received : TransactionIcon.Made;
  },

  /** A style for money that goes out only. */
  returnIfMade: <Value>(icon: string, value: Value): Value | false => icon === TransactionIcon.Made && value,
};
