import type { BankAccountType } from '../enums/funding';

export type CreateBankAccountRequest = {
  accountNumber: string;
  /** Number of the bank, also called the institution number. */
  bankCode: string;
  bankName: string;
  description: string;
  /** Name of the account holder. */
  name: string;
  transitNumber: string;
  type: BankAccountType;
  /** SWIFT code of the bank. Only accounts for wire transfers have one. */
  swiftCode?: string;
};

type AccountNumbers = Pick<CreateBankAccountRequest, 'accountNumber' | 'transitNumber'>;

/** A stored bank account. Foreign accounts can lack some of the account numbers. */
export type SavedBankAccount = Omit<CreateBankAccountRequest, keyof AccountNumbers> &
  Partial<AccountNumbers> & { _id: string };

/** A bank account with all the numbers that are needed to send money to it. */
export type PayableBankAccount = SavedBankAccount & AccountNumbers;
