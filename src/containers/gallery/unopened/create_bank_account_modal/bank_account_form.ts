/*
 * Describes the bank account form as data and turns its entries into a request. The field list
 * drives the inputs that the modal draws, and the same account type decides both which fields
 * appear and which entries the request needs. All functions here are pure, so the modal can call
 * them on each render.
 */
import { BankAccountType } from '@/api/enums/funding';
import type { CreateBankAccountRequest } from '@/api/records/bank_accounts';
import type { TextKey } from '@/translations';

export type BankAccountForm = {
  description: string;
  accountName: string;
  bankName: string;
  institutionNumber: string;
  transitNumber: string;
  accountNumber: string;
  swiftCode: string;
};

export const emptyForm = (accountName: string): BankAccountForm => ({
  description: '',
  accountName,
  bankName: '',
  institutionNumber: '',
  transitNumber: '',
  accountNumber: '',
  swiftCode: '',
});

/**
 * `name` ties an input to its entry in the form. `isNumber` picks the keyboard, and `isFixed`
 * marks an entry that the user can't edit.
 */
type Field = {
  name: keyof BankAccountForm;
  label: TextKey;
  placeholder?: TextKey;
  maxLength: number;
  isNumber?: boolean;
  isFixed?: boolean;
};

const FIELDS: Field[] = [
  {
    name: 'description',
    label: 'add_new_bank:short_description',
    placeholder: 'add_new_bank:desc_placeholder',
    maxLength: 150,
  },
  { name: 'accountName', label: 'add_new_bank:name', maxLength: 80, isFixed: true },
  { name: 'bankName', label: 'add_new_bank:bank_name', maxLength: 80 },
  { name: 'institutionNumber', label: 'add_new_bank:institution_number', maxLength: 3, isNumber: true },
  { name: 'transitNumber', label: 'add_new_bank:transit_number', maxLength: 5, isNumber: true },
  { name: 'accountNumber', label: 'add_new_bank:account_number', maxLength: 15, isNumber: true },
];
const SWIFT_FIELD: Field = { name: 'swiftCode', label: 'add_new_bank:swift_code', maxLength: 11 };

/**
 * The SWIFT field comes last, so the other fields keep the same positions for both kinds of
 * account.
 */
export const fieldsFor = (method: BankAccountType) =>
  method === BankAccountType.WireTransfer ? [...FIELDS, SWIFT_FIELD] : FIELDS;

const MIN_ACCOUNT_DIGITS = 7;
const TRANSIT_DIGITS = 5;

/** Returns the request that saves the bank account, or undefined while the form is incomplete. */
export function buildAccountRequest(
  { accountName, institutionNumber, swiftCode, ...texts }: BankAccountForm,
  type: BankAccountType,
): CreateBankAccountRequest | undefined {
  const isWire = type === BankAccountType.WireTransfer;
  // An account number of 6 characters fails and one of 7 passes, while the transit number needs
  // exactly 5.
  const isComplete =
    texts.accountNumber.length >= MIN_ACCOUNT_DIGITS &&
    texts.transitNumber.length === TRANSIT_DIGITS &&
    [accountName, institutionNumber, texts.description, texts.bankName].every(Boolean) &&
    (!isWire || swiftCode !== '');
  if (!isComplete) return undefined;
  // `texts` holds the entries whose names match the request. The SWIFT code is taken out of it
  // beforehand, so one left over from a wire transfer isn't sent for another type. Spreading
  // `false` adds nothing.
  return { ...texts, bankCode: institutionNumber, name: accountName, type, ...(isWire && { swiftCode }) };
}
