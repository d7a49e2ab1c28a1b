import { AccountVerificationLevel } from 'engine_model/back_office/account_verification_level';

export { AccountVerificationLevel };

/** Features that require a permission or a verification level. */
export enum AppScope {
  Trade = 'TRADE',
  Deposit = 'DEPOSIT',
  CryptoWithdraw = 'CRYPTO_WITHDRAW',
  FiatWithdraw = 'FIAT_WITHDRAW',
  Alerts = 'ALERTS',
  Affiliates = 'AFFILIATES',
  Transfers = 'TRANSFERS',
  Portfolio = 'PORTFOLIO',
  Staking = 'STAKING',
  ApiKeys = 'API_KEYS',
  AddressBook = 'ADDRESS_BOOK',
  Reports = 'REPORTS',
  RecurringPurchases = 'RECURRING_PURCHASES',
  ForcedMobileAppUpdate = 'FORCED_MOBILE_APP_UPDATE',
  AdvancedPnl = 'ADVANCED_PNL',
  BusinessManagement = 'BUSINESS_MANAGEMENT',
  IrocReports = 'IROC_REPORTS',
  TransferFunds = 'TRANSFER_FUNDS',
  ConvertFunds = 'CONVERT_FUNDS',
  StakingStakeIn = 'STAKING_STAKE_IN',
  StakingStakeOut = 'STAKING_STAKE_OUT',
  RecurringPurchasesCreate = 'RECURRING_PURCHASES_CREATE',
  RecurringPurchasesEdit = 'RECURRING_PURCHASES_EDIT',
  ApiKeysCreate = 'API_KEYS_CREATE',
  ApiKeysEdit = 'API_KEYS_EDIT',
}

/** Features ("scopes") whose availability depends only on the account's verification level. */
export const ACCOUNT_SPECIFIC_SCOPES: readonly AppScope[] = [
  AppScope.Trade,
  AppScope.Deposit,
  AppScope.FiatWithdraw,
  AppScope.CryptoWithdraw,
];

/** Features ("scopes") that require both a verification level and a permission. */
export const SHARED_SCOPES: readonly AppScope[] = [
  AppScope.ConvertFunds,
  AppScope.TransferFunds,
  AppScope.RecurringPurchasesCreate,
  AppScope.RecurringPurchasesEdit,
  AppScope.StakingStakeIn,
  AppScope.StakingStakeOut,
];

const everything = [...ACCOUNT_SPECIFIC_SCOPES, ...SHARED_SCOPES];

export const ACCOUNT_VERIFICATION_LEVEL_SCOPES_MAP: Record<AccountVerificationLevel, readonly AppScope[]> = {
  [AccountVerificationLevel.NotVerified]: [AppScope.Deposit],
  [AccountVerificationLevel.UnderReview]: [
    AppScope.Trade,
    AppScope.Deposit,
    AppScope.FiatWithdraw,
    AppScope.ConvertFunds,
    AppScope.RecurringPurchasesEdit,
    AppScope.StakingStakeOut,
  ],
  [AccountVerificationLevel.Verified]: everything,
  [AccountVerificationLevel.LiquidationOnly]: [AppScope.Trade, AppScope.FiatWithdraw],
  [AccountVerificationLevel.Professional]: everything,
  [AccountVerificationLevel.PEP]: everything,
  [AccountVerificationLevel.OtcTradeMaker]: everything,
};

/**
 * Returns true if the user may use the feature. Ignores the verification level until it has loaded, because the
 * exchange checks it anyway.
 */
export function isScopeAllowed(
  scope: AppScope,
  level: AccountVerificationLevel | undefined,
  permissions: readonly string[],
) {
  const byLevel = level === undefined || (ACCOUNT_VERIFICATION_LEVEL_SCOPES_MAP[level] ?? []).includes(scope);
  if (ACCOUNT_SPECIFIC_SCOPES.includes(scope)) return byLevel;
  return permissions.includes(scope) && (byLevel || !SHARED_SCOPES.includes(scope));
}
