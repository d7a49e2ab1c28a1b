import { BankAccountType } from '@/api/enums/funding';
import type { CreateBankAccountRequest } from '@/api/records/bank_accounts';
import { i18n, type Phrase, phrase } from '@/translations';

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

/** How many digits each number has. */
export const BANK_NUMBERS = {
  institutionNumber: { least: 1, most: 4 },
  transitNumber: { least: 5, most: 5 },
  accountNumber: { least: 7, most: 12 },
} as const;
export type BankNumber = keyof typeof BANK_NUMBERS;

/** All of them: a number that is cut names somebody else's account. */
export const digitsOf = (text: string) => text.replace(/\D/g, '');

/** For below a number's field, when other numbers were pasted along with it. */
export function digitsProblem(form: BankForm, number: BankNumber): Phrase | undefined {
  const { most } = BANK_NUMBERS[number];
  return form[number].length > most ? phrase(i18n.t('add_new_bank:too_many_digits', { most })) : undefined;
}

const isComplete = (form: BankForm) => (number: BankNumber) => {
  const { least, most } = BANK_NUMBERS[number];
  return form[number].length >= least && form[number].length <= most;
};

/** What is sent to the back end; nothing until all of it is there. */
export function bankAccountOf(form: BankForm, holder: string): CreateBankAccountRequest | undefined {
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
