/*
 * Builds the label of a transaction from its type and its reference type. Each part is looked up
 * separately, then `getTransactionTypeName` decides whether to show one of them or both.
 */
import { memberLabel } from './core/member_label';
import { TransactionReferenceType } from './transaction_reference_type';
import { type Transaction, TransactionType } from './transactions';

// Labels that can't be derived from the name of the transaction type.
const TYPE_LABELS = new Map<unknown, string>([
  [TransactionType.StakingDepositFunds, 'staking / deposit'],
  [TransactionType.StakingRefund, 'staking / refund'],
  [TransactionType.StakingReward, 'staking / reward'],
  [TransactionType.PromoCodeReward, 'promo code / reward'],
  [TransactionType.StakingPartialRefund, 'staking / partial refund'],
  [TransactionType.SurveyReward, 'survey / reward'],
]);

/** Converts transaction types and reference types to readable labels. Unknown values are returned unchanged. */
export const TransactionNameConverter = {
  transformTransactionTypeName<T>(type: T): T | string {
    // The fixed labels take precedence over the enum lookup: `StakingRefund` (103) gives "staking
    // / refund".
    return TYPE_LABELS.get(type) ?? memberLabel(TransactionType, type) ?? type;
  },

  transformTransactionReferenceName<T>(referenceType: T): T | string {
    if (referenceType === TransactionReferenceType.Transfer) return 'Transfer';
    return memberLabel(TransactionReferenceType, referenceType) ?? referenceType;
  },

  // Calls its siblings through the constant instead of `this`, so it also works when passed around
  // as a bare function.
  getTransactionTypeName({ transactionType, referenceType }: Transaction): string | number | undefined {
    const type = TransactionNameConverter.transformTransactionTypeName(transactionType);
    const reference = TransactionNameConverter.transformTransactionReferenceName(referenceType);
    // Manual entries show only the type. The reference replaces it if the type is undefined, 0 or
    // empty.
    if (referenceType === TransactionReferenceType.ManualEntry) return type || reference;
    // Avoids repeating the same label twice, and leaves out the type `Other` when there is a
    // reference.
    if (reference === type || transactionType === TransactionType.Other) return reference ?? type;
    // A `Transfer` with type `StakingReward` gives "Transfer / staking / reward". An undefined
    // part is dropped together with its separator.
    return [reference, type].filter((label) => label !== undefined).join(' / ');
  },
};
