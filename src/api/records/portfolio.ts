import type { Decimal } from './staking';

export type PortfolioInfo = {
  /** In percent. */
  portfolioGrowth: number;
  totalProfit: number;
  totalInvested: number;
  totalWithdrawal: number;
};

type Series = [time: number, value: number][];

/** One product's wallet; amounts ending in "Cad" are in Canadian dollars, the others in the product. */
export type PortfolioWalletRow = {
  productId: number;
  available?: Decimal;
  onHold?: Decimal;
  staking?: Decimal;
  availableCad?: Decimal;
  onHoldCad?: Decimal;
  stakingCad?: Decimal;
  /** For the last hour, day, week, month and year, like the two below. */
  balanceCharts: Series[];
  priceCharts: Series[];
  pricePercentage: number[];
  avgBuy?: Decimal;
  avgSell?: Decimal;
  totalPNL?: Decimal;
};

/** The values at one time add up to the portfolio's. */
export type PortfolioPerformancePoint = [time: number, entries: [product: unknown, value: number][]];
