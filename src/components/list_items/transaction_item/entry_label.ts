import {
  ApAccountTransactionReferenceType as ReferenceType,
  ApAccountTransactionReferenceTypeStr as ReferenceTypeStr,
  ApAccountTransactionType as TransactionType,
  ApAccountTransactionTypeStr as TransactionTypeStr,
} from './account_transactions';

/** A name as the engine writes it, or its number. */
type Kind = string | number;

const WITH_STROKES: Partial<Record<string, string>> = {
  StakingDepositFunds: 'Staking / Deposit',
  StakingRefund: 'Staking / Refund',
  StakingReward: 'Staking / Reward',
  PromoCodeReward: 'Promo Code / Reward',
};

const words = (name: string) => name.replace(/([a-z])([A-Z])/g, '$1 $2').replace(' To ', ' to ');

/** What an entry is; a kind that nobody knows stays as it is. */
export function transformTransactionType(type: Kind): Kind {
  const written = typeof type === 'number' ? TransactionTypeStr[TransactionType[type] ?? ''] : type;
  const name = Object.keys(TransactionTypeStr).find((key) => TransactionTypeStr[key] === written);
  return name ? (WITH_STROKES[name] ?? words(name)) : type;
}

/** What an entry belongs to; empty for a kind that has no label. */
export function transformReferenceType(type: Kind): string {
  const name = typeof type === 'number' ? ReferenceType[type] : type;
  return name && ReferenceTypeStr[name] === name ? words(name) : '';
}

/** What a person reads for a ledger entry. */
export function entryLabel(referenceType: Kind, transactionType: Kind): string {
  const reference = transformReferenceType(referenceType);
  const type = transformTransactionType(transactionType);
  if (referenceType === ReferenceTypeStr.ManualEntry) return String(type || reference);
  if (reference === type || transactionType === TransactionTypeStr.Other) return reference;
  return `${reference} / ${type}`;
}
