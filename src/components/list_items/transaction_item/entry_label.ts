import {
  ApAccountTransactionReferenceTypeStr as ReferenceTypeStr,
  ApAccountTransactionTypeStr as TransactionTypeStr,
} from '@/services/trading/account_transactions';

const WITH_STROKES: Partial<Record<string, string>> = {
  StakingDepositFunds: 'Staking / Deposit',
  StakingRefund: 'Staking / Refund',
  StakingReward: 'Staking / Reward',
  PromoCodeReward: 'Promo Code / Reward',
};

const words = (name: string) => name.replace(/([a-z])([A-Z])/g, '$1 $2').replace(' To ', ' to ');

/** What an entry is; a kind that nobody knows stays as it is. */
export function transformTransactionType(type: string): string {
  const name = Object.keys(TransactionTypeStr).find((key) => TransactionTypeStr[key] === type);
  return name ? (WITH_STROKES[name] ?? words(name)) : type;
}

/** What an entry belongs to; empty for a kind that has no label. */
export const transformReferenceType = (type: string): string =>
  Object.hasOwn(ReferenceTypeStr, type) ? words(type) : '';

/** What a person reads for a ledger entry. */
export function entryLabel(referenceType: string, transactionType: string): string {
  const reference = transformReferenceType(referenceType);
  const type = transformTransactionType(transactionType);
  if (referenceType === ReferenceTypeStr.ManualEntry) return type || reference;
  if (reference === type || transactionType === TransactionTypeStr.Other) return reference;
  return [reference, type].filter(Boolean).join(' / ');
}
