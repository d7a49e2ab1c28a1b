import type { DepositProviderConfig, WithdrawProviderConfig } from '@/config/web_config';
import { type BigNumber, decimalOrZero } from '@/utils/decimal';

export type ProviderConfig = DepositProviderConfig | WithdrawProviderConfig;

/** A network's fee and what it is worth; nothing where either the fee or the price is missing. */
export function feeLine({ fee }: Pick<ProviderConfig, 'fee'>, symbol: string, lastTrade?: BigNumber.Value) {
  const price = decimalOrZero(lastTrade);
  if (fee === undefined || price.isZero()) return '';
  const amount = decimalOrZero(fee);
  return `Fee ${amount.toFixed()} ${symbol} (≈ ${amount.times(price).toFixed()} CAD)`;
}
