import {
  ApAccountTransactionReferenceType as ReferenceType,
  ApAccountTransactionReferenceTypeStr as ReferenceTypeStr,
  ApAccountTransactionType as TransactionType,
  ApAccountTransactionTypeStr as TransactionTypeStr,
} from '@/services/trading/account_transactions';
import { splitWords } from '@/utils/split_words';

const WITH_SLASHES: Partial<Record<string, string>> = {
  StakingDepositFunds: 'Staking / Deposit',
  StakingRefund: 'Staking / Refund',
  StakingReward: 'Staking / Reward',
  PromoCodeReward: 'Promo Code / Reward',
};

const labelOf = (name: string) => splitWords(name).replace(' To ', ' to ');

/** Type of a ledger entry, which the engine sends as a name or a number. */
type Kind = string | number;

/** Returns the label of a transaction type. An unknown type is returned unchanged. */
export function transformTransactionType(type: Kind): Kind {
  const name =
    typeof type === 'number'
      ? TransactionType[type]
      : Object.keys(TransactionTypeStr).find((key) => TransactionTypeStr[key] === type);
  return name ? (WITH_SLASHES[name] ?? labelOf(name)) : type;
}

/**
 * Returns the label for the kind of record to which a ledger entry refers, for example "Trade". Returns an empty string
 * if the app has no label for this kind.
 */
export function transformReferenceType(type: Kind): string {
  const name = typeof type === 'number' ? (ReferenceType[type] ?? '') : type;
  return ReferenceTypeStr[name] === name ? labelOf(name) : '';
}

/** Returns the label of a ledger entry. */
export function entryLabel(referenceType: Kind, transactionType: Kind): string {
  const reference = transformReferenceType(referenceType);
  const type = transformTransactionType(transactionType);
  if (referenceType === ReferenceTypeStr.ManualEntry) return String(type || reference);
  if (reference === type || transactionType === TransactionTypeStr.Other) return reference;
  return [reference, type].filter(Boolean).join(' / ');
}
