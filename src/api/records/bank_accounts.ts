import type { BankAccountType } from '../enums/funding';

export type CreateBankAccountRequest = {
  accountNumber: string;
  /** The institution's number. */
  bankCode: string;
  bankName: string;
  description: string;
  /** The account holder's name. */
  name: string;
  transitNumber: string;
  type: BankAccountType;
  /** Only wire accounts have one. */
  swiftCode?: string;
};

export type SavedBankAccount = CreateBankAccountRequest & { _id: string };
