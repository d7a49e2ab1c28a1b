import type { PortfolioWalletRow } from '@/api/records/portfolio';
import type { ProductConfig } from '@/config/web_config';
import { ProductType } from '@/config/web_config';
import type { TimeRange } from '@/stores/utils_store';
import { BigNumber, decimalOrZero } from '@/utils/decimal';

export type WalletData = PortfolioWalletRow;

const sum = (...parts: (BigNumber.Value | undefined)[]) => BigNumber.sum(0, ...parts.map(decimalOrZero));

/** Returns the sum of the available, staked and held balance, in units of the product. */
export const getTotalBalance = (wallet?: WalletData): BigNumber =>
  sum(wallet?.available, wallet?.staking, wallet?.onHold);

/**
 * Returns the value of a wallet, truncated to cents. The value of a crypto-asset is in CAD, and that of a national
 * currency is in the currency itself.
 */
export const getWalletValue = (wallet: WalletData | undefined, { type }: ProductConfig): BigNumber =>
  (type === ProductType.NationalCurrency
    ? getTotalBalance(wallet)
    : sum(wallet?.availableCad, wallet?.stakingCad, wallet?.onHoldCad)
  ).dp(2);

/** Returns the price change over a time range, in percent. */
export const getPriceChange = (wallet: WalletData, range: TimeRange): BigNumber =>
  decimalOrZero(wallet.pricePercentage[range]);

/**
 * Returns the number of decimals for an average price. Prices below one cent need as many decimals as their market
 * uses, because they would otherwise be shown as 0.
 */
export function getAverageDecimals(price: BigNumber.Value, marketDecimals: number): number {
  const amount = decimalOrZero(price);
  return amount.gt(0) && amount.lt(0.01) ? marketDecimals : 2;
}
