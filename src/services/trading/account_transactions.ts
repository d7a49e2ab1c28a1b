// Types of ledger entries in the transactions of an account.
import { TransactionReferenceType } from 'engine_model/transaction_reference_type';

export enum ApAccountTransactionType {
  Fee = 1,
  Trade = 2,
  Other = 3,
  Reverse = 4,
  Hold = 5,
  Rebate = 6,
  MarginAcquisition = 7,
  MarginRelinquish = 8,
  AffiliateReward = 101,
  StakingDepositFunds = 102,
  StakingRefund = 103,
  StakingReward = 104,
  PromoCodeReward = 105,
  Airdrop = 107,
}

export { TransactionReferenceType as ApAccountTransactionReferenceType };

const membersOf = (kinds: object) =>
  Object.entries(kinds).filter((entry): entry is [string, number] => typeof entry[1] === 'number');

/**
 * Transaction types as the engine's replies contain them: the name of the type or, for newer types, its number as a
 * string.
 */
export const ApAccountTransactionTypeStr: Record<string, string> = Object.fromEntries(
  membersOf(ApAccountTransactionType).map(([name, number]) => [name, number > 100 ? String(number) : name]),
);

enum StakingReferenceType {
  StakingDepositFunds = 102,
  StakingRefund = 103,
  StakingReward = 104,
}

/**
 * Reference types of ledger entries. The app shows a label only for types that are mapped to their own name, such as
 * `Trade: 'Trade'`.
 */
export const ApAccountTransactionReferenceTypeStr: Record<string, string | number> = {
  ...Object.fromEntries(
    membersOf(TransactionReferenceType)
      .filter(([, number]) => number <= TransactionReferenceType.MarginPositionReverseTrade)
      .map(([name]) => [name, name]),
  ),
  ...StakingReferenceType,
};
