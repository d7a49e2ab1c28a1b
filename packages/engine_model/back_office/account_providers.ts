/*
 * Describes the messages for reading and changing account providers and for running their
 * administrator functions. Each class passes `record` a map from property names to field
 * descriptors, and the quoted string in a descriptor is the engine's name for the field.
 * `AccountProvider` is the central record: it nests a balance profile and appears in the responses
 * as a list or a single item. A function's description nests its parameters in the same way.
 */
import { ApResponseBase } from '../core/base_records';
import { boolean, nested, nestedList, number, text, untyped } from '../core/fields';
import { record } from '../core/record';

/**
 * Tells how to read a limit in `AccountProviderBalanceConfigProfile`: as a share or as an amount.
 * The type fields there are plain text, so the compiler doesn't tie them to this enumeration.
 */
export enum AccountProviderBalanceProfileParamType {
  Percentage = 'Percentage',
  Absolute = 'Absolute',
}

export enum AccountProviderAction {
  Add = 'Add',
  Edit = 'Edit',
}

export enum AccountProviderAdminFunctionName {
  AcceptSkippedDeposit = 'AcceptSkippedDeposit',
  GetTransactionById = 'GetTransactionById',
  IsWhitelistedAddress = 'IsWhitelistedAddress',
  GetBalanceOf = 'GetBalanceOf',
}

/**
 * Each limit has meaning only with its own type field, and the types can differ: a minimum of 10
 * with "Percentage" is 10 percent, while a reserve of 10 with "Absolute" is an amount of 10.
 * Change a limit and its type together.
 */
export class AccountProviderBalanceConfigProfile extends record({
  minimumHotWalletBalance: number('MinimumHotWalletBalance'),
  minimumHotWalletType: text('MinimumHotWalletType'), // Unit of `minimumHotWalletBalance`: "Percentage" or "Absolute".
  maximumHotWalletBalance: number('MaximumHotWalletBalance'),
  maximumHotWalletType: text('MaximumHotWalletType'), // Unit of `maximumHotWalletBalance`: "Percentage" or "Absolute".
  hotWalletReserveOverMinimum: number('HotWalletReserveOverMinimum'),
  reserveType: text('ReserveType'), // Unit of `hotWalletReserveOverMinimum`: "Percentage" or "Absolute".
  autoReduceHotBalance: boolean('AutoReduceHotBalance'),
  aggregateBalanceMismatchThreshold: number('AggregateBalanceMismatchThreshold'),
  // Unit of `aggregateBalanceMismatchThreshold`: "Percentage" or "Absolute".
  mismatchThresholdType: text('MismatchThresholdType'),
  isEnabled: boolean('IsEnabled'),
}) {}

/** Service that processes an asset's deposits and withdrawals on one network. */
export class AccountProvider extends record({
  omsId: number('OMSId'),
  balanceConfigProfile: nested('BalanceConfigProfile', AccountProviderBalanceConfigProfile),
  messageSequenceNumber: number('MessageSequenceNumber'),
  assetManagerId: number('AssetManagerId'),
  accountProviderTypeString: text('AccountProviderTypeString'),
  assetId: number('AssetId'),
  accountProviderName: text('AccountProviderName'),
  isEnabled: boolean('IsEnabled'),
  config: text('Config'),
  isDefaultDepositProvider: boolean('IsDefaultDepositProvider'),
  isDefaultWithdrawProvider: boolean('IsDefaultWithdrawProvider'),
  action: text('Action'), // Change that a request makes to the account provider: "Add" or "Edit".
  providerMode: number('ProviderMode'),
  accountProviderId: number('AccountProviderId'),
  isRunning: boolean('IsRunning'),
}) {}

/**
 * Spreads the base fields into its own map, so it has them although `ApResponseBase` isn't its
 * parent class.
 */
export class GetAccountProvidersResponse extends record({
  ...ApResponseBase.fields,
  accountProviderInfos: nestedList('AccountProviderInfos', AccountProvider),
}) {}

export class AddEditAccountProviderResponse extends record({
  ...ApResponseBase.fields,
  accountProviderInfo: nested('AccountProviderInfo', AccountProvider),
}) {}

export class AccountProviderAdminFunctionParam extends record({
  name: text('Name'),
  sensitive: boolean('Sensitive'),
  paramType: text('ParamType'),
  value: untyped('Value'),
}) {}

export class AccountProviderAdminFunction extends record({
  assetManagerId: number('AssetManagerId'),
  accountProviderId: number('AccountProviderId'),
  accountProviderName: text('AccountProviderName'),
  requestCode: untyped('RequestCode'),
  functionName: text('FunctionName'), // Name of a function for administrators, for example "GetBalanceOf".
  requiresApproval: boolean('RequiresApproval'),
  functionParams: nestedList('FunctionParams', AccountProviderAdminFunctionParam),
}) {}

export class GetAccountProviderAdminFunctionsRequest extends record({
  omsId: number('OMSId'),
  assetManagerId: number('AssetManagerId'),
  accountProviderId: number('AccountProviderId'),
}) {}

/**
 * `errors` is read from "ErrorMsgs" and has no declared shape, while `result` is plain text.
 */
export class CallAccountProviderAdminFunctionResponse extends record({
  successful: boolean('Successful'),
  function: text('Function'),
  result: text('Result'),
  errors: untyped('ErrorMsgs'),
}) {}
