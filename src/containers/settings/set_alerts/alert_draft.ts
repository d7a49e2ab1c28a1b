import { PriceMovementAlertNotificationType, PriceMovementConditionType } from '@/api/enums/price_alerts';
import type { AlertNotification, PriceMovementAlertRequest } from '@/api/records/price_alerts';
import { isInPercent } from '@/components/list_items/alert_item/condition_text';
import { CONDITION_TYPES } from '@/components/list_items/alert_item/condition_types';
import { tradableSymbols } from '@/components/modals/currency_choosing_modal/currency_choosing_modal';
import { FIAT_SYMBOLS } from '@/components/modals/fiat_choosing_modal/fiat_choosing_modal';
import type { SetAlertParams } from '@/navigation/routes/route_params';
import { OmsService } from '@/services/oms_service';
import { toFixed } from '@/services/trading/decimals';
import { ownInstrument } from '@/services/trading/price_in_cad';
import { decimal } from '@/utils/decimal';

export type AlertDraft = {
  /** Symbols. */
  asset: string;
  fiat: string;
  condition: PriceMovementConditionType;
  value: string;
};

/** A new alert starts without a value and with the first condition. */
export function alertDraft({ defaultAsset, defaultFiatAsset, ...params }: SetAlertParams = {}): AlertDraft {
  const stored = params.isUpdating ? params : {};
  const condition = CONDITION_TYPES.find((one) => one.enum === stored.defaultCondition);
  return {
    asset: defaultAsset || 'BTC',
    fiat: defaultFiatAsset || 'CAD',
    condition: condition?.enum ?? PriceMovementConditionType.PriceLessThan,
    value: toFixed(stored.defaultValue),
  };
}

/** Canadian dollars, unless the asset is traded against something else only: there would be no such market. */
export function currencyOf(asset: string): string {
  const product = OmsService.getProduct(asset);
  return (product && ownInstrument(product.productId)?.product2Symbol) ?? 'CAD';
}

/** Those that have a market. */
export const assetChoice = () =>
  tradableSymbols().filter((asset) =>
    OmsService.instrumentsArray.some((one) => one.product1Symbol === asset),
  );

/** An alert on bitcoin can wait for a price in other currencies, where there is such a market. */
export const currencyChoice = ({ asset }: AlertDraft) =>
  asset === 'BTC' ? FIAT_SYMBOLS.filter((fiat) => OmsService.getInstrumentOfPair(asset, fiat)) : [];

export function canSave({ condition, value }: AlertDraft): boolean {
  const number = decimal(value);
  return number.isFinite() && !number.isZero() && !(isInPercent(condition) && number.gt(100));
}

/** A changed alert goes on telling the person as it did. */
export const alertRequest = (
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
