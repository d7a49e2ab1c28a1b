import type { MobileMarket } from '@/api/records/public';

/** A row of the market list. Has no weekly chart data until the back end's market list has loaded. */
export type MarketRow = MobileMarket & { isFavorite?: boolean };
