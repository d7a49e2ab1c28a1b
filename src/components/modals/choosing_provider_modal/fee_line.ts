import type { ProviderConfig } from '@/config/web_config';
import { OmsService } from '@/services/oms_service';
import { amountText, CAD } from '@/utils/amount_text';
import { type BigNumber, decimalOrZero } from '@/utils/decimal';

/** Returns a network's fee with its value in CAD, or an empty string if the fee or the price is missing. */
export function feeLine({ fee }: Pick<ProviderConfig, 'fee'>, symbol: string, lastTrade?: BigNumber.Value) {
  const price = decimalOrZero(lastTrade);
  if (fee === undefined || price.isZero()) return '';
  const worth = decimalOrZero(fee).times(price);
  return `Fee ${amountText(fee, OmsService.getProduct(symbol))} (≈ ${amountText(worth, CAD)})`;
}
