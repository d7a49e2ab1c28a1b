import type { BankAccountType } from '../enums/funding';

export type CreateBankAccountRequest = {
  accountNumber: string;
  /** Institution number. */
  bankCode: string;
  bankName: string;
  description: string;
  /** Name of the account holder. */
  name: string;
  transitNumber: string;
  type: BankAccountType;
  /** Wire accounts only. */
  swiftCode?: string;
};

type AccountNumbers = Pick<CreateBankAccountRequest, 'accountNumber' | 'transitNumber'>;

/** Some foreign accounts lack a number. */
export type SavedBankAccount = Omit<CreateBankAccountRequest, keyof AccountNumbers> &
  Partial<AccountNumbers> & { _id: string };

/** An account to which money can be sent. */
export type PayableBankAccount = SavedBankAccount & AccountNumbers;
