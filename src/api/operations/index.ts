/*
 * Gathers the operation tables of all API groups into one lookup by operation name. The tables are
 * first listed under their group names, from which the type of valid operation names is derived.
 * They are then flattened into a single object whose entries also record the group they came from.
 */
import { accountLossesOperations } from './account_losses';
import { activityLogsOperations } from './activity_logs';
import { affiliatesOperations } from './affiliates';
import { analyticsEventTrackerOperations } from './analytics_event_tracker';
import { apiKeysOperations } from './api_keys';
import { appropriatenessQuestionnaireOperations } from './appropriateness_questionnaire';
import { assetConverterOperations } from './asset_converter';
import { authOperations } from './auth';
import { bankAccountsOperations } from './bank_accounts';
import { businessesOperations } from './businesses';
import { cryptoAddressesOperations } from './crypto_addresses';
import { deviceApiKeysOperations } from './device_api_keys';
import { dynamicPoliciesOperations } from './dynamic_policies';
import { marketsOperations } from './markets';
import { missingDepositsOperations } from './missing_deposits';
import type { Operation } from './operation';
import { policiesOperations } from './policies';
import { portfolioOperations } from './portfolio';
import { priceMovementAlertsOperations } from './price_movement_alerts';
import { publicOperations } from './public';
import { recurringPurchasesOperations } from './recurring_purchases';
import { reportsOperations } from './reports';
import { stakingOperations } from './staking';
import { statementsOperations } from './statements';
import { supportCenterOperations } from './support_center';
import { taxReportingOperations } from './tax_reporting';
import { transferFundsOperations } from './transfer_funds';
import { trustedContactsOperations } from './trusted_contacts';
import { userOperations } from './user';
import { withdrawalsOperations } from './withdrawals';

/**
 * The key, not the table's variable name, ends up in `group`, so businessesGetBusiness becomes `{
 * group: 'Businesses', method: 'GET', path: '/businesses', params: [] }`. Operation names must be
 * unique across the tables: after flattening, a repeated name keeps only the entry from the group
 * listed last.
 */
const groups = {
  APIKeys: apiKeysOperations,
  AccountLosses: accountLossesOperations,
  ActivityLogs: activityLogsOperations,
  Affiliates: affiliatesOperations,
  AnalyticsEventTracker: analyticsEventTrackerOperations,
  AppropriatenessQuestionnaire: appropriatenessQuestionnaireOperations,
  AssetConverter: assetConverterOperations,
  Auth: authOperations,
  BankAccounts: bankAccountsOperations,
  Businesses: businessesOperations,
  CryptoAddresses: cryptoAddressesOperations,
  DeviceAPIKeys: deviceApiKeysOperations,
  DynamicPolicies: dynamicPoliciesOperations,
  Markets: marketsOperations,
  MissingDeposits: missingDepositsOperations,
  Policies: policiesOperations,
  Portfolio: portfolioOperations,
  PriceMovementAlerts: priceMovementAlertsOperations,
  Public: publicOperations,
  RecurringPurchases: recurringPurchasesOperations,
  Reports: reportsOperations,
  Staking: stakingOperations,
  Statements: statementsOperations,
  SupportCenter: supportCenterOperations,
  TaxReporting: taxReportingOperations,
  TransferFunds: transferFundsOperations,
  TrustedContacts: trustedContactsOperations,
  User: userOperations,
  Withdrawals: withdrawalsOperations,
};

/**
 * Inferred from the object so that the literal keys survive. Annotating `groups` with a general
 * record type would widen them to `string`, and OperationName with them.
 */
type Groups = typeof groups;
/**
 * Maps each group to the names in its table, then indexes by all groups to get the union of those
 * names. The shorter `keyof Groups[keyof Groups]` would not work, because it yields only names
 * present in every table.
 */
export type OperationName = { [G in keyof Groups]: keyof Groups[G] }[keyof Groups];

/**
 * All REST operations by name. Only the local exchange and tests use this object, because it loads every operation
 * table.
 */
export const operations = Object.fromEntries(
  Object.entries(groups).flatMap(([group, table]) =>
    Object.entries<Operation>(table).map(([name, operation]) => [name, { group, ...operation }]),
  ),
) as Record<OperationName, Operation & { group: keyof Groups }>;
