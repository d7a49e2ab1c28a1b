import { BankAccountType } from '@/api/enums/funding';
import type { CreateBankAccountRequest } from '@/api/records/bank_accounts';
import { i18n, type Phrase, phrase } from '@/translations';

export const EMPTY_BANK = {
  description: '',
  /** Institution that the user chose from the list. */
  institution: '',
  /** Typed name of an institution that isn't listed. */
  otherName: '',
  institutionNumber: '',
  transitNumber: '',
  accountNumber: '',
};
export type BankForm = typeof EMPTY_BANK;

/** List entry that the user chooses in order to type the name of an institution that isn't listed. */
export const OTHER = 'Other';

/** Minimum and maximum count of digits in each number of a bank account. */
const BANK_NUMBERS = {
  institutionNumber: { least: 1, most: 4 },
  transitNumber: { least: 5, most: 5 },
  accountNumber: { least: 7, most: 12 },
} as const;
export type BankNumber = keyof typeof BANK_NUMBERS;

/**
 * Returns all digits that the user has typed or pasted, even if there are too many. A shortened account number could
 * belong to another customer.
 */
export const extractDigits = (text: string) => text.replace(/\D/g, '');

/** Returns the message for a field with too many digits, for example if several numbers were pasted at once. */
export function digitsProblem(form: BankForm, number: BankNumber): Phrase | undefined {
  const { most } = BANK_NUMBERS[number];
  return form[number].length > most ? phrase(i18n.t('add_new_bank:too_many_digits', { most })) : undefined;
}

const isComplete = (form: BankForm) => (number: BankNumber) => {
  const { least, most } = BANK_NUMBERS[number];
  return form[number].length >= least && form[number].length <= most;
};

/** Returns the request that creates the bank account. Undefined until the form is complete. */
export function buildBankAccount(form: BankForm, holder: string): CreateBankAccountRequest | undefined {
  const { description, institution, otherName, institutionNumber, transitNumber, accountNumber } = form;
  const bankName = institution === OTHER ? otherName : institution;
  const numbers = Object.keys(BANK_NUMBERS) as BankNumber[];
  if (!description || !holder || !bankName || !numbers.every(isComplete(form))) return undefined;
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
