import type { PortfolioWalletRow } from '@/api/records/portfolio';
import type { Decimal } from '@/api/records/staking';
import type { ProductConfig } from '@/config/web_config';
import { ProductType } from '@/config/web_config';
import type { TimeRange } from '@/stores/utils_store';
import { BigNumber, decimalIfKnown, decimalOrZero } from '@/utils/decimal';

export type WalletData = PortfolioWalletRow;

/** Adds up a balance. Returns NaN if the available part is unknown. The other parts are 0 if they are missing. */
const sum = (available?: Decimal, ...others: (Decimal | undefined)[]) =>
  BigNumber.sum(decimalIfKnown(available), ...others.map(decimalOrZero));

/**
 * Returns the sum of the available, staked and held balance, in units of the product. Returns NaN if the available
 * balance is unknown.
 */
export const getTotalBalance = (wallet?: WalletData): BigNumber =>
  sum(wallet?.available, wallet?.staking, wallet?.onHold);

/**
 * Returns the value of a wallet, truncated to cents. The value of a crypto-asset is in CAD, and that of a national
 * currency is in the currency itself. Returns NaN if the value is unknown.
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
