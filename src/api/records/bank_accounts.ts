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

export type SavedBankAccount = CreateBankAccountRequest & { _id: string };
