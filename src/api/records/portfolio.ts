import type { Decimal } from './staking';

export type PortfolioInfo = {
  /** Growth of the portfolio's value, in percent. */
  portfolioGrowth: number;
  totalProfit: number;
  totalInvested: number;
  totalWithdrawal: number;
};

type Series = [time: number, value: number][];

/** The wallet of one product. Fields ending in "Cad" are in Canadian dollars, the others in units of the product. */
export type PortfolioWalletRow = {
  productId: number;
  available?: Decimal;
  onHold?: Decimal;
  staking?: Decimal;
  availableCad?: Decimal;
  onHoldCad?: Decimal;
  stakingCad?: Decimal;
  /**
   * Balances over the last hour, day, week, month and year, as one series for each of these time spans. `priceCharts`
   * and `pricePercentage` cover the same spans.
   */
  balanceCharts: Series[];
  priceCharts: Series[];
  pricePercentage: number[];
  avgBuy?: Decimal;
  avgSell?: Decimal;
  totalPNL?: Decimal;
};

/** The value of each product at one point in time. */
export type PortfolioPerformancePoint = [time: number, entries: [product: unknown, value: number][]];
