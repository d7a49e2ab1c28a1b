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

/** What a version of the app brings. */
export type ReleaseData = {
  version: string;
  notes: string[];
  /** The update prompt cannot be closed. */
  required: boolean;
  hasNewFeature: boolean;
};
