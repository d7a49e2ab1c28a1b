/*
 * Names the kinds of product, the deposit and withdrawal configurations and the methods for moving
 * fiat money.
 */
import { type CodeOf, enumeration, selfNamed } from './enumeration';

export const ProductType = selfNamed(['Unknown', 'NationalCurrency', 'CryptoCurrency', 'Contract']);
export type ProductType = CodeOf<typeof ProductType>;

export const DepositConfigType = enumeration(['FROM_EXTERNAL_WALLET', 'FIAT_DEPOSIT', 'TRANSFER']);
export type DepositConfigType = CodeOf<typeof DepositConfigType>;

export const WithdrawConfigType = enumeration(['TO_EXTERNAL_WALLET', 'FIAT_WITHDRAW', 'TRANSFER']);
export type WithdrawConfigType = CodeOf<typeof WithdrawConfigType>;

/**
 * The codes don't follow from the member names: `ETransfer` is "INTERAC". A wire deposit is
 * "WIRE", but a wire withdrawal is "WIRE_TRANSFER".
 */
export const FiatDepositMethod = {
  BankDraft: 'BANK_DRAFT',
  ETransfer: 'INTERAC',
  WireTransfer: 'WIRE',
} as const;
export type FiatDepositMethod = CodeOf<typeof FiatDepositMethod>;

export const FiatWithdrawMethod = enumeration(['EFT', 'WIRE_TRANSFER']);
export type FiatWithdrawMethod = CodeOf<typeof FiatWithdrawMethod>;
