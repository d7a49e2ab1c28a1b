import type { MobileMarket } from '@/api/records/public';

/** One market as lists show it. Rows of the engine's summary lack the week's price points. */
export type MarketRow = MobileMarket & { isFavorite?: boolean };
