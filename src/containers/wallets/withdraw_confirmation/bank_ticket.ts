/*
 * Decides which saved bank accounts can receive a withdrawal and builds the request for one of
 * them. The bank details form a JSON string of their own inside the request object.
 */
import { BankAccountType } from '@/api/enums/funding';
import type { PayableBankAccount, SavedBankAccount } from '@/api/records/bank_accounts';
import { QOVA_CONFIG } from '@/config/qova_config';

type Withdrawal = { accountId: number; productId: number; amount: number; sardineSessionKey: string };

/**
 * Fails for empty numbers as well as missing ones. As a type guard, it lets callers pass the
 * account on to buildBankTicket.
 */
export const isPayable = (account: SavedBankAccount): account is PayableBankAccount =>
  !!account.accountNumber && !!account.transitNumber;

/**
 * Returns the withdrawal request for the engine. Don't change the spelling, order or spacing of the keys: the engine
 * requires exactly this string.
 */
export function buildBankTicket(
  { accountId, productId, amount, sardineSessionKey }: Withdrawal,
  { name, bankName, accountNumber, transitNumber, swiftCode }: PayableBankAccount,
) {
  // JSON.stringify writes keys in the order of this literal, so moving a line changes the request.
  // Without a SWIFT code the spread adds no key at all.
  const form = {
    sardineSessionKey,
    'Withdraw Method': BankAccountType.Eft,
    language: 'en',
    Comment: '',
    TemplateType: 'Standard',
    'Beneficiary Name': name,
    'Bank Name': bankName,
    'Bank Account Number': accountNumber,
    'Transit Number': transitNumber,
    ...(swiftCode && { 'SWIFT Code': swiftCode }),
  };
  return {
    OMSId: QOVA_CONFIG.apConfig.omsId,
    productId,
    accountId,
    amount,
    TemplateType: 'FIAT',
    TemplateForm: JSON.stringify(form),
  };
}
