/**
 * Codes that occur in responses, but that no screen uses yet. The list is complete, so that a new screen finds what it
 * needs. These codes have a file of their own, so that the app doesn't load them.
 */
import { type CodeOf, enumeration, selfNamed } from 'domain_vocabulary/enumeration';

export { VerificationTicketAcceptor } from 'domain_vocabulary/verification';
export { DepositConfigType, FiatWithdrawMethod } from 'domain_vocabulary/wallet';

/**
 * The three codes about experience carry the prefix 'EXPERIENCE_', which `UserTradingExperience`
 * below lacks: 'EXPERIENCE_LESS_THAN_2_YEARS' here is 'LESS_THAN_2_YEARS' there. Neither fits the
 * other's type.
 */
export const AppropriatenessQuestionnaireTriggerAction = enumeration([
  'MANUAL_REVIEW',
  'DISABLE_STAKING',
  'EXPERIENCE_MORE_THAN_5_YEARS',
  'EXPERIENCE_BETWEEN_2_AND_5_YEARS',
  'EXPERIENCE_LESS_THAN_2_YEARS',
]);
export type AppropriatenessQuestionnaireTriggerAction = CodeOf<
  typeof AppropriatenessQuestionnaireTriggerAction
>;

export const UserTradingExperience = enumeration([
  'UNKNOWN',
  'MORE_THAN_5_YEARS',
  'BETWEEN_2_AND_5_YEARS',
  'LESS_THAN_2_YEARS',
]);
export type UserTradingExperience = CodeOf<typeof UserTradingExperience>;

/**
 * The codes are numbers, not strings, so the type is `0 | 1 | 2`. The rating 0 is falsy: test for
 * `undefined` rather than for truthiness, or a user with the rating 0 looks like one without a
 * rating.
 */
export const UserRiskRating = { NUMBER_0: 0, NUMBER_1: 1, NUMBER_2: 2 } as const;
export type UserRiskRating = CodeOf<typeof UserRiskRating>;

/**
 * These codes are words in mixed case without underscores, which is why they go through
 * `selfNamed` instead of `enumeration`.
 */
export const ApiKeyPermission = selfNamed(['Deposit', 'Withdraw', 'Trading', 'AccountReadOnly']);
export type ApiKeyPermission = CodeOf<typeof ApiKeyPermission>;

export const DynamicPolicyIdentifierType = enumeration(['PRODUCT', 'INSTRUMENT']);
export type DynamicPolicyIdentifierType = CodeOf<typeof DynamicPolicyIdentifierType>;

export const WithdrawFeeType = enumeration(['FLAT_RATE', 'PERCENTAGE']);
export type WithdrawFeeType = CodeOf<typeof WithdrawFeeType>;

export const ProductSubType = enumeration(['ALTCOIN', 'STABLECOIN', 'ERC20']);
export type ProductSubType = CodeOf<typeof ProductSubType>;

/**
 * Numbers again, but starting at 1. The string '1' doesn't fit the type, so a level that is read
 * from text has to be converted first.
 */
export const OrderBookLevel = { NUMBER_1: 1, NUMBER_2: 2, NUMBER_3: 3 } as const;
export type OrderBookLevel = CodeOf<typeof OrderBookLevel>;

/**
 * There is no plain 'CANCELLED': a check for a cancelled transfer has to cover both
 * 'USER_CANCELLED' and 'ADMIN_CANCELLED'. Two different codes also stand for waiting on the
 * recipient.
 */
export const TransferFundsStatus = enumeration([
  'PENDING',
  'AWAITS_RECIPIENT_SIGN_UP',
  'AWAITS_RECIPIENT_TO_BE_VERIFIED',
  'PROCESSING',
  'ACCEPTED',
  'FAILED',
  'USER_CANCELLED',
  'ADMIN_CANCELLED',
]);
export type TransferFundsStatus = CodeOf<typeof TransferFundsStatus>;

export const TransferFundsType = enumeration(['ALL', 'SENT_TRANSFERS', 'RECEIVED_TRANSFERS']);
export type TransferFundsType = CodeOf<typeof TransferFundsType>;

export const StakingApyType = enumeration(['FIXED', 'FLEXIBLE']);
export type StakingApyType = CodeOf<typeof StakingApyType>;

/**
 * Says how a subscription ended, while the next constant says how far the ending has got.
 * 'FINISHED' belongs here and 'PROCESSED' there.
 */
export const StakingSubscriptionTerminationType = enumeration([
  'NORMAL_REDEEM',
  'INSTANT_REDEEM',
  'FINISHED',
  'PLAN_CANCELLED',
  'ADMIN_CANCELLED',
  'USER_CANCELLED',
]);
export type StakingSubscriptionTerminationType = CodeOf<typeof StakingSubscriptionTerminationType>;

export const StakingSubscriptionTerminationStatus = enumeration([
  'PENDING',
  'PROCESSING',
  'PROCESSED',
  'FAILED',
]);
export type StakingSubscriptionTerminationStatus = CodeOf<typeof StakingSubscriptionTerminationStatus>;

/**
 * Has the same four codes as `StakingSubscriptionTerminationStatus`. The compiler therefore
 * accepts either type for the other, although the objects are separate and can diverge.
 */
export const PartialUnstakeTicketStatus = enumeration(['PENDING', 'PROCESSING', 'PROCESSED', 'FAILED']);
export type PartialUnstakeTicketStatus = CodeOf<typeof PartialUnstakeTicketStatus>;

export const StakingDepositMethod = enumeration(['MANUAL', 'RECURRING_PURCHASES', 'REWARD']);
export type StakingDepositMethod = CodeOf<typeof StakingDepositMethod>;

/**
 * 'DELAYED' is a state besides 'PENDING', so a check for deposits that are still open has to
 * include both.
 */
export const StakingDepositStatus = enumeration(['PENDING', 'DELAYED', 'PROCESSED', 'FAILED', 'CANCELLED']);
export type StakingDepositStatus = CodeOf<typeof StakingDepositStatus>;

export const StakingDepositFailureReason = enumeration([
  'UNKNOWN_ERROR',
  'NETWORK_ERROR',
  'NOT_ENOUGH_FUNDS',
  'EXCEEDS_EXCHANGE_LIMIT',
  'UNSUPPORTED_PRODUCT',
]);
export type StakingDepositFailureReason = CodeOf<typeof StakingDepositFailureReason>;

/**
 * The successful end is 'PAID' here, but 'PROCESSED' for deposits and terminations, so one shared
 * check for success doesn't work.
 */
export const StakingRewardStatus = enumeration(['PENDING', 'PROCESSING', 'PAID', 'FAILED']);
export type StakingRewardStatus = CodeOf<typeof StakingRewardStatus>;

/**
 * 'SENT' and 'TRANSFERRED' lie between 'CREATED' and 'PROCESSED' in the list, so neither of them
 * means that a transaction is complete.
 */
export const StakingTransactionStatus = enumeration([
  'CREATED',
  'SENT',
  'TRANSFERRED',
  'PROCESSED',
  'FAILED',
]);
export type StakingTransactionStatus = CodeOf<typeof StakingTransactionStatus>;
