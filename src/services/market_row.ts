import type { MobileMarket } from '@/api/records/public';

/** A row of the market list. Rows from the engine's summary have no weekly chart data. */
export type MarketRow = MobileMarket & { isFavorite?: boolean };
