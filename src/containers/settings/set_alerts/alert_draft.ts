import { PriceMovementAlertNotificationType, PriceMovementConditionType } from '@/api/enums/price_alerts';
import type { AlertNotification, PriceMovementAlertRequest } from '@/api/records/price_alerts';
import { isInPercent } from '@/components/list_items/alert_item/condition_text';
import { CONDITION_TYPES } from '@/components/list_items/alert_item/condition_types';
import { tradableSymbols } from '@/components/modals/currency_choosing_modal/currency_choosing_modal';
import { FIAT_SYMBOLS } from '@/components/modals/fiat_choosing_modal';
import type { SetAlertParams } from '@/navigation/routes/route_params';
import { OmsService } from '@/services/oms_service';
import { toFixed } from '@/services/trading/decimals';
import { findMainInstrument } from '@/services/trading/price_in_cad';
import { decimal } from '@/utils/decimal';

export type AlertDraft = {
  /**
   * Symbol of the asset, such as "BTC". `fiat` is the symbol of the currency in which its price is given, such as
   * "CAD".
   */
  asset: string;
  fiat: string;
  condition: PriceMovementConditionType;
  value: string;
};

/**
 * Returns the initial values of the price alert form. A new alert has no value, and the first condition is selected.
 */
export function createAlertDraft({
  defaultAsset,
  defaultFiatAsset,
  ...params
}: SetAlertParams = {}): AlertDraft {
  const stored = params.isUpdating ? params : {};
  const condition = CONDITION_TYPES.find((one) => one.enum === stored.defaultCondition);
  return {
    asset: defaultAsset || 'BTC',
    fiat: defaultFiatAsset || 'CAD',
    condition: condition?.enum ?? PriceMovementConditionType.PriceLessThan,
    value: toFixed(stored.defaultValue),
  };
}

/** Returns the currency in which an asset is traded. Prefers the Canadian dollar if there are several. */
export function getQuoteCurrency(asset: string): string {
  const product = OmsService.getProduct(asset);
  return (product && findMainInstrument(product.productId)?.product2Symbol) ?? 'CAD';
}

/** Returns the symbols of all assets that have a market. */
export const getAssetChoices = () =>
  tradableSymbols().filter((asset) =>
    OmsService.instrumentsArray.some((one) => one.product1Symbol === asset),
  );

/**
 * Returns the currencies that the user can choose for a price alert. Only alerts for bitcoin offer a choice. For all
 * other assets, the list is empty, and the alert uses the default currency.
 */
export const getCurrencyChoices = ({ asset }: AlertDraft) =>
  asset === 'BTC' ? FIAT_SYMBOLS.filter((fiat) => OmsService.getInstrumentOfPair(asset, fiat)) : [];

export function canSave({ condition, value }: AlertDraft): boolean {
  const number = decimal(value);
  return number.isFinite() && !number.isZero() && !(isInPercent(condition) && number.gt(100));
}

/**
 * Creates the request for saving a price alert. When the user edits an alert, its notification settings stay the same.
 */
export const createAlertRequest = (
  { asset, fiat, condition, value }: AlertDraft,
  {
    emailNotification = true,
    smsNotification = false,
    type = PriceMovementAlertNotificationType.OnlyOnce,
  }: Partial<AlertNotification> = {},
): PriceMovementAlertRequest => ({
  emailNotification,
  smsNotification,
  instrumentSymbol: asset + fiat,
  condition: { value: decimal(value).toNumber(), type: condition },
  type,
});
