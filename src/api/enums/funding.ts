/*
 * Lists the codes for deposits, withdrawals, bank accounts, the portfolio chart and gifts. Where
 * the codes give good member names, `enumeration` derives them; the other objects spell out their
 * names, and `as const` keeps each value a literal, so that `CodeOf` yields exact codes instead of
 * `string`.
 */
import { type CodeOf, enumeration } from 'domain_vocabulary/enumeration';

export { ProductType, WithdrawConfigType } from 'domain_vocabulary/wallet';

/** Additional data that a network requires for a withdrawal. */
export const WithdrawTemplateForm = {
  Only: 'ADDRESS_ONLY',
  AndDestinationTag: 'ADDRESS_AND_DESTINATION_TAG',
  AndMemo: 'ADDRESS_AND_MEMO',
} as const;
export type WithdrawTemplateForm = CodeOf<typeof WithdrawTemplateForm>;
/**
 * Deposits use the same object and type, so a form that is added for withdrawals also becomes
 * valid for deposits.
 */
export { WithdrawTemplateForm as DepositTemplateForm };

export const DepositKeyPatternElement = enumeration(['DEFAULT', 'LEGACY', 'SEGWIT']);
export type DepositKeyPatternElement = CodeOf<typeof DepositKeyPatternElement>;

/**
 * A wire is 'WIRE' here but 'WIRE_TRANSFER' in `BankAccountType`, so the two can't be compared
 * directly.
 */
export const FiatDepositMethod = enumeration(['BANK_DRAFT', 'INTERAC', 'WIRE']);
export type FiatDepositMethod = CodeOf<typeof FiatDepositMethod>;

export const BankAccountType = enumeration(['EFT', 'WIRE_TRANSFER']);
export type BankAccountType = CodeOf<typeof BankAccountType>;

export const CryptoAddressWhitelistingStatus = enumeration([
  'NON_WHITELISTED',
  'AWAITING_FIRST_WITHDRAWAL',
  'WITHDRAWAL_CONFIRMED',
  'PENDING',
  'WHITELISTED',
  'REJECTED',
]);
export type CryptoAddressWhitelistingStatus = CodeOf<typeof CryptoAddressWhitelistingStatus>;

export const ProductVersionType = enumeration(['Mobile']);
export type ProductVersionType = CodeOf<typeof ProductVersionType>;

/**
 * The names start with an underscore because an identifier can't start with a digit.
 */
export const PortfolioInterval = {
  _24H: '24H',
  _7D: '7D',
  _1M: '1M',
  _3M: '3M',
  _6M: '6M',
  All: 'ALL',
} as const;
export type PortfolioInterval = CodeOf<typeof PortfolioInterval>;

/**
 * A subset of `GiftEvent` below: 9 of its 14 codes. 'CHRISTMAS', 'NEW_YEAR', 'EASTER_MONDAY',
 * 'MOTHERS_DAY' and 'EID_AL_ADHA' are missing, so not every `GiftEvent` fits this type.
 */
export const TransferFundsGiftEvent = enumeration([
  'BIRTHDAY',
  'HOLIDAYS',
  'GRADUATION',
  'LUNAR_NEW_YEAR',
  'VALENTINES_DAY',
  'EID_UL_FITR',
  'FATHERS_DAY',
  'DIWALI',
  'OTHER',
]);
export type TransferFundsGiftEvent = CodeOf<typeof TransferFundsGiftEvent>;

/** Occasions for which users can send a gift. The back end can also send occasions that aren't listed here. */
export const GiftEvent = {
  Birthday: 'BIRTHDAY',
  Christmas: 'CHRISTMAS',
  Graduation: 'GRADUATION',
  NewYear: 'NEW_YEAR',
  LunarNewYear: 'LUNAR_NEW_YEAR',
  ValentinesDay: 'VALENTINES_DAY',
  EasterMonday: 'EASTER_MONDAY',
  MothersDay: 'MOTHERS_DAY',
  EidUlFitr: 'EID_UL_FITR',
  FathersDay: 'FATHERS_DAY',
  EidAlAdha: 'EID_AL_ADHA',
  Diwali: 'DIWALI',
  Holidays: 'HOLIDAYS',
  Other: 'OTHER',
} as const;
export type GiftEvent = CodeOf<typeof GiftEvent>;
