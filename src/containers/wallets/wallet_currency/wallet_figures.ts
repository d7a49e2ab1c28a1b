import type { PortfolioWalletRow } from '@/api/records/portfolio';
import type { ProductConfig } from '@/config/web_config';
import { ProductType } from '@/config/web_config';
import type { TimeRange } from '@/stores/utils_store';
import { BigNumber, decimalOrZero } from '@/utils/decimal';

/** What the back end knows of one product's wallet; figures come as numbers or as texts. */
export type WalletData = PortfolioWalletRow;

const sum = (...parts: (BigNumber.Value | undefined)[]) => BigNumber.sum(0, ...parts.map(decimalOrZero));

/** All that is owned, in the product's units. */
export const totalBalance = (wallet?: WalletData): BigNumber =>
  sum(wallet?.available, wallet?.staking, wallet?.onHold);

/** What the wallet is worth, cut to cents: in dollars of its own for a currency, in CAD for all else. */
export const walletValue = (wallet: WalletData | undefined, { type }: ProductConfig): BigNumber =>
  (type === ProductType.NationalCurrency
    ? totalBalance(wallet)
    : sum(wallet?.availableCad, wallet?.stakingCad, wallet?.onHoldCad)
  ).dp(2);

/** How far the price went in a time, in percent. */
export const priceChange = (wallet: WalletData, range: TimeRange): BigNumber =>
  decimalOrZero(wallet.pricePercentage[range]);

/** With how many decimals an average price is written: in cents, and below one as its market writes prices. */
export function averageDecimals(price: BigNumber.Value, marketDecimals: number): number {
  const paid = decimalOrZero(price);
  return paid.gt(0) && paid.lt(0.01) ? marketDecimals : 2;
}
