/*
 * Describes the request for the balance reconciliations of an asset manager's account provider and
 * the record of one reconciliation.
 */
import { OmsOption } from '../core/base_records';
import { number, text, untyped } from '../core/fields';
import { record } from '../core/record';

export class GetAllBalanceReconciliationInfoRequest extends record({
  ...OmsOption.fields,
  assetManagerId: number('AssetManagerId'),
  accountProviderId: number('AccountProviderId'),
}) {}

/**
 * Gives the hot and cold balances twice: as balances of the asset and as notional values in US
 * dollars. `createdTime` is untyped, so establish its form before treating it as a date.
 */
export class BalanceReconciliationInfo extends record({
  infoId: number('InfoId'),
  currentColdBalance: number('CurrentColdBalance'),
  currentHotBalance: number('CurrentHotBalance'),
  totalExternalBalance: number('TotalExternalBalance'),
  totalAMbalance: number('TotalAMbalance'),
  diffPercent: number('DiffPercent'),
  createdTime: untyped('CreatedTime'),
  assetManagerId: number('AssetManagerId'),
  accountProviderId: number('AccountProviderId'),
  usdNotionalValueHot: number('UsdNotionalValueHot'),
  usdNotionalValueCold: number('UsdNotionalValueCold'),
  assetId: number('AssetId'),
  assetName: text('AssetName'),
}) {}
