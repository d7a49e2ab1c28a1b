import type {
  RecurringPurchasesError,
  RecurringPurchasesIntervalType,
  RecurringPurchasesTicketStatus,
} from '../enums/recurring_purchases';

/** An instrument that supports recurring purchases, with its limits in CAD. */
export type RecurringInstrumentConfig = { instrumentId: number; minAmount: number; maxAmount: number };

export type RecurringInterval = {
  type: RecurringPurchasesIntervalType;
  /** Time of day for the purchase, in minutes after midnight UTC. */
  time: number;
  /**
   * For weekly purchases, the weekday in Canada, from 1 for Monday. For monthly purchases, the day of the month in UTC,
   * which can differ from the day in Canada.
   */
  period?: number;
};

export type RecurringSubscriptionRequest = {
  name: string;
  /** Price of each purchase in Canadian dollars. */
  amount: number;
  interval: RecurringInterval;
  items: { instrumentId: number; percent: number }[];
};

export type RecurringSubscriptionRecord = RecurringSubscriptionRequest & { _id: string; active: boolean };

/** A recurring purchase whose record can be incomplete. If `items` is missing, the purchased asset is unknown. */
export type KnownSubscription = Pick<RecurringSubscriptionRecord, '_id' | 'items'> &
  Partial<RecurringSubscriptionRecord>;

/** A single purchase that the exchange has made, or tried to make, for a recurring purchase. */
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
