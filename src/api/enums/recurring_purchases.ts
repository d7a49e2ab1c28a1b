/*
 * Lists the codes of recurring purchases. Intervals and ticket states are exported under two names
 * each, with "Purchases" and "Purchase", and both names refer to the same object.
 */
import { type CodeOf, enumeration } from 'domain_vocabulary/enumeration';

export const RecurringPurchasesIntervalType = enumeration(['DAILY', 'WEEKLY', 'MONTHLY']);
export type RecurringPurchasesIntervalType = CodeOf<typeof RecurringPurchasesIntervalType>;
export { RecurringPurchasesIntervalType as RecurringPurchaseIntervalType };

/**
 * 'CANCELED' has one L here, unlike 'CANCELLED' in other lists such as `AffiliateRewardStatus`.
 * The spelling must stay, or comparisons fail.
 */
export const RecurringPurchasesTicketStatus = enumeration([
  'PENDING',
  'ACCEPTED',
  'REJECTED',
  'PROCESSING',
  'CANCELED',
]);
export type RecurringPurchasesTicketStatus = CodeOf<typeof RecurringPurchasesTicketStatus>;
export { RecurringPurchasesTicketStatus as RecurringPurchaseTicketStatus };

/**
 * Written by hand because these codes mix upper and lower case, and underscores separate just some
 * of their words, as in 'SystemCanceled_NoMoreMarket'.
 */
export const RecurringPurchasesError = {
  ExceedsDailyLimit: 'Exceeds_Daily_Limit',
  NotEnoughFunds: 'Not_Enough_Funds',
  SystemCanceledNoMoreMarket: 'SystemCanceled_NoMoreMarket',
  SelfTradingPrevention: 'SelfTrading_Prevention',
  UnknownError: 'Unknown_Error',
  LessThanMinimumQuantity: 'Less_Than_Minimum_Quantity',
  ContainsDisabledInstrument: 'Contains_Disabled_Instrument',
  AmountGreaterThanMaxAmount: 'Amount_Greater_Than_Max_Amount',
  AmountLessThanMinAmount: 'Amount_Less_Than_Min_Amount',
  SubscriptionDeactivated: 'Subscription_Deactivated',
  SubscriptionDeleted: 'Subscription_Deleted',
} as const;
export type RecurringPurchasesError = CodeOf<typeof RecurringPurchasesError>;
