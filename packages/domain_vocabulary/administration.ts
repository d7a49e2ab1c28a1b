import type { CodeOf } from './enumeration';

export const AdminRole = {
  All: 'ALL',
  SuperAdmin: 'SUPERADMIN',
  Compliance: 'COMPLIANCE',
  ComplianceReadonly: 'COMPLIANCE_READONLY',
  AccountTeam: 'ACCOUNTING',
  OperationTeam: 'OPERATIONS',
  CustomerSupport: 'CUSTOMER_SUPPORT',
  SeniorCustomerSupport: 'SR_CUSTOMER_SUPPORT',
  Developer: 'DEVELOPMENT',
  Marketing: 'MARKETING',
  MarketingManager: 'MARKETING_MANAGER',
} as const;
export type AdminRole = CodeOf<typeof AdminRole>;

/** Kind of user or system that caused a logged action. The back end has no kind with the number 5. */
export enum LogInitiatorType {
  User = 0,
  Server = 1,
  AccountProvider = 2,
  TaskManager = 3,
  StatisticsManager = 4,
  AlphaPoint = 6,
  Affiliates = 7,
  RecurringPurchases = 8,
  Reports = 9,
}
