/** A row of the back end's market list. */
export type MobileMarket = {
  instrumentId: number;
  price: number;
  priceChangePercent24H: number;
  rolling24HrVolume: number;
  sessionHigh: number;
  sessionLow: number;
  weeklyChartData?: number[];
};

/** Information about a new version of the app. */
export type ReleaseData = {
  version: string;
  notes: string[];
  /** True if the user must update. */
  required: boolean;
  hasNewFeature: boolean;
};
