/*
 * Describes the deposit and withdrawal limits that apply at a verification level, and the request
 * and response that carry them. The response holds one level with a nested list of configurations,
 * and each configuration names the product to which it belongs.
 */
import { boolean, nestedList, number, text } from './core/fields';
import { record } from './core/record';

/**
 * Limits exist per day, month and year, for deposits and withdrawals, each as a plain and a
 * notional amount. That makes twelve fields, which aren't grouped together, so check both halves
 * of the list when changing one.
 */
export class VerificationLevelConfig extends record({
  verificationLevel: number('VerificationLevel'),
  omsId: number('OMSId'),
  productId: number('ProductId'),
  productName: text('ProductName'),
  autoWithdrawThreshold: number('AutoWithdrawThreshold'),
  dailyDepositLimit: number('DailyDepositLimit'),
  monthlyDepositLimit: number('MonthlyDepositLimit'),
  yearlyDepositLimit: number('YearlyDepositLimit'),
  yearlyDepositNotionalLimit: number('YearlyDepositNotionalLimit'),
  dailyWithdrawLimit: number('DailyWithdrawLimit'),
  monthlyWithdrawLimit: number('MonthlyWithdrawLimit'),
  yearlyWithdrawLimit: number('YearlyWithdrawLimit'),
  yearlyWithdrawNotionalLimit: number('YearlyWithdrawNotionalLimit'),
  notionalProductId: number('NotionalProductId'),
  overLimitRejected: boolean('OverLimitRejected'),
  withdrawProcessingDelaySec: number('WithdrawProcessingDelaySec'),
  depositTicketWorkflow: text('DepositTicketWorkflow'),
  withdrawTicketWorkflow: text('WithdrawTicketWorkflow'),
  autoAcceptWhitelistedAddress: boolean('AutoAcceptWhitelistedAddress'),
  dailyDepositNotionalLimit: number('DailyDepositNotionalLimit'),
  dailyWithdrawNotionalLimit: number('DailyWithdrawNotionalLimit'),
  monthlyDepositNotionalLimit: number('MonthlyDepositNotionalLimit'),
  monthlyWithdrawNotionalLimit: number('MonthlyWithdrawNotionalLimit'),
  requireWhitelistedAddress: boolean('RequireWhitelistedAddress'),
}) {}

export class GetVerificationLevelConfigsRequest extends record({}) {}

/**
 * Must stay below `VerificationLevelConfig`: the field list is evaluated while the module loads,
 * and a class can't be used before its declaration has run.
 */
export class GetVerificationLevelConfigsResponse extends record({
  level: number('Level'),
  omsId: number('OMSId'),
  products: nestedList('Products', VerificationLevelConfig),
}) {}
