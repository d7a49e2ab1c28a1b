import type {
  RecurringPurchasesError,
  RecurringPurchasesIntervalType,
  RecurringPurchasesTicketStatus,
} from '../enums/recurring_purchases';

/** An instrument open to recurring purchases, with its limits in CAD. */
export type RecurringInstrumentConfig = { instrumentId: number; minAmount: number; maxAmount: number };

export type RecurringInterval = {
  type: RecurringPurchasesIntervalType;
  /** Minutes after midnight, UTC. */
  time: number;
  /** The weekday (1 is Monday), or the day of the month in UTC. */
  period?: number;
};

export type RecurringSubscriptionRequest = {
  name: string;
  /** In CAD, for each purchase. */
  amount: number;
  interval: RecurringInterval;
  items: { instrumentId: number; percent: number }[];
};

export type RecurringSubscriptionRecord = RecurringSubscriptionRequest & { _id: string; active: boolean };

/** As much of it as is known; without items, nobody knows what it buys. */
export type KnownSubscription = Pick<RecurringSubscriptionRecord, '_id' | 'items'> &
  Partial<RecurringSubscriptionRecord>;

/** One execution of a subscription. */
export type RecurringTicketRecord = {
  _id: string;
  instrumentId: number;
  status: RecurringPurchasesTicketStatus;
  amount?: number;
  price?: number;
  quantity?: number;
  errorCode?: RecurringPurchasesError;
  purchasedAt?: string;
  updatedAt: string;
  createdAt: string;
};

export type RecurringTicketGroup = [day: string, tickets: RecurringTicketRecord[]];
