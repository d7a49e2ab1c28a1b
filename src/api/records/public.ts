/** A market with its prices, as the back end lists it. */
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
  /** True if users must install this version before they can continue. */
  required: boolean;
  hasNewFeature: boolean;
};
