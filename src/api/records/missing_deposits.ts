import type { FiatDepositMethod } from '../enums/funding';

export type MissingInteracDepositReport = { amount: number; code: string; email: string; name: string };

export type MissingCryptoDepositReport = {
  amount: number;
  comment?: string;
  /** Image of the receipt as a data URL. */
  file: string;
  productId: number;
  txId: string;
  accountProviderId: number;
};

export type WireTransferDepositReport = {
  fileName: string;
  /** Image of the receipt as a data URL. */
  file: string;
  comment: string;
  depositMethod: FiatDepositMethod;
  amount: number;
  productId: number;
};
