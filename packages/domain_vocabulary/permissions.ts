/*
 * Lists the codes of user permissions and the subset that forms the default set.
 */
import { type CodeOf, enumeration } from './enumeration';

export const UserPermission = enumeration([
  'ALERTS',
  'AFFILIATES',
  'TRANSFERS',
  'PORTFOLIO',
  'STAKING',
  'API_KEYS',
  'ADDRESS_BOOK',
  'REPORTS',
  'RECURRING_PURCHASES',
  'FORCED_MOBILE_APP_UPDATE',
  'ADVANCED_PNL',
  'BUSINESS_MANAGEMENT',
]);
export type UserPermission = CodeOf<typeof UserPermission>;

/**
 * `FORCED_MOBILE_APP_UPDATE`, `ADVANCED_PNL` and `BUSINESS_MANAGEMENT` are left out, so a new
 * permission isn't a default until it is listed here too.
 */
export const DEFAULT_USER_PERMISSIONS: readonly UserPermission[] = [
  UserPermission.Alerts,
  UserPermission.Affiliates,
  UserPermission.Transfers,
  UserPermission.Portfolio,
  UserPermission.AddressBook,
  UserPermission.Reports,
  UserPermission.RecurringPurchases,
  UserPermission.ApiKeys,
  UserPermission.Staking,
];
