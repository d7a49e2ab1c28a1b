/*
 * Describes what an account holds of one product, and the request that asks for an account's
 * holdings. Each entry pairs a property name used in the app with the quoted key used by the
 * engine. The two are independent: a property can be renamed along with its uses, but a changed
 * key no longer matches the engine's data.
 */
import { OmsOption } from './core/base_records';
import { number, text } from './core/fields';
import { record } from './core/record';

export class Position extends record({
  omsId: number('OMSId'),
  accountId: number('AccountId'),
  accountName: text('AccountName'),
  productSymbol: text('ProductSymbol'),
  productId: number('ProductId'),
  amount: number('Amount'),
  hold: number('Hold'),
  pendingDeposits: number('PendingDeposits'),
  pendingWithdraws: number('PendingWithdraws'),
  totalDayDeposits: number('TotalDayDeposits'),
  totalMonthDeposits: number('TotalMonthDeposits'),
  totalYearDeposits: number('TotalYearDeposits'),
  totalYearDepositNotional: number('TotalYearDepositNotional'),
  totalDayWithdraws: number('TotalDayWithdraws'),
  totalMonthWithdraws: number('TotalMonthWithdraws'),
  totalYearWithdraws: number('TotalYearWithdraws'),
  totalYearWithdrawNotional: number('TotalYearWithdrawNotional'),
  notionalProductId: number('NotionalProductId'),
  notionalProductSymbol: text('NotionalProductSymbol'),
  notionalValue: number('NotionalValue'),
  notionalRate: number('NotionalRate'),
  totalDayDepositNotional: number('TotalDayDepositNotional'),
  totalMonthDepositNotional: number('TotalMonthDepositNotional'),
  totalDayWithdrawNotional: number('TotalDayWithdrawNotional'),
  totalMonthWithdrawNotional: number('TotalMonthWithdrawNotional'),
  notionalHoldAmount: number('NotionalHoldAmount'),
}) {}

/**
 * `OmsOption.fields` is spread first, so an entry declared here would replace a shared one of the
 * same name.
 */
export class GetAccountPositionsRequest extends record({
  ...OmsOption.fields,
  accountId: number('AccountId'),
}) {}
