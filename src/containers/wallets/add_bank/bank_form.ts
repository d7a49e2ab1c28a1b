import { BankAccountType } from '@/api/enums/funding';
import type { CreateBankAccountRequest } from '@/api/records/bank_accounts';

export const EMPTY_BANK = {
  description: '',
  /** As chosen from the list of institutions. */
  institution: '',
  /** Typed, for one that isn't listed. */
  otherName: '',
  institutionNumber: '',
  transitNumber: '',
  accountNumber: '',
};
export type BankForm = typeof EMPTY_BANK;

/** The institution that is entered by hand. */
export const OTHER = 'Other';

/** So many digits of a number: a field's own limit would count the blanks of a pasted one, and cut off its end. */
export const digitsOf = (text: string, most: number) => text.replace(/\D/g, '').slice(0, most);

/** What is sent to the back end; nothing until all of it is there. */
export function bankAccountOf(form: BankForm, holder: string): CreateBankAccountRequest | undefined {
  const { description, institution, otherName, institutionNumber, transitNumber, accountNumber } = form;
  const bankName = institution === OTHER ? otherName : institution;
  if (!description || !holder || !bankName || !institutionNumber) return undefined;
  if (accountNumber.length < 7 || transitNumber.length !== 5) return undefined;
  return {
    accountNumber,
    bankCode: institutionNumber,
    bankName,
    description,
    name: holder,
    transitNumber,
    type: BankAccountType.Eft,
  };
}
