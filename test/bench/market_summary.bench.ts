/*
 * Counts how often an observer of a market reacts to one summary that changes its price, its
 * percentage and its volume. A result of 1 means that the store made all three changes in one
 * batch, because MobX would otherwise run the observer in between.
 */
import { autorun } from 'mobx';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import { type Level1Record, TradingManager } from '@/services/trading_manager';
import { MarketStore } from '@/stores/market_store';

const MARKETS = 400;
const ids = Array.from({ length: MARKETS }, (_, id) => id);
QOVA_CONFIG.setProducts([{ productId: 1 } as ProductConfig]);
QOVA_CONFIG.setInstruments(
  ids.map((instrumentId) => ({ instrumentId, product1Id: 1, product2Id: 1 }) as InstrumentConfig),
);

const store = new MarketStore(() => []);
/** Stores a market summary in which every visible price and statistic has changed. */
const storeSummary = (moves: number) => {
  // The volumes fall with the id and all grow by `moves`, so the order by volume stays the same:
  // 400, 399 becomes 401, 400.
  const summary = ids.map((id) => ({
    InstrumentId: id,
    LastTradedPx: 1000 + moves,
    Rolling24HrPxChangePercent: moves,
    Rolling24HrVolume: MARKETS - id + moves,
  }));
  const records = summary as Level1Record[];
  store.setMarketsMobile(
    TradingManager.getMarketsFromSummary(records, QOVA_CONFIG.getInstruments(), [], false),
  );
};

storeSummary(0);
const reactions = new Map<number, number>();
for (const [index, market] of store.marketsMobile.entries()) {
  autorun(() => {
    reactions.set(index, (reactions.get(index) ?? 0) + 1);
    return [market.price, market.priceChangePercent24H, market.rolling24HrVolume];
  });
}
// Each `autorun` has already run once on creation. Only reactions to the second summary may count.
reactions.clear();
storeSummary(1);

console.log(
  `${store.marketsMobile.length} markets in one summary, reactions of an observer: ${Math.max(...reactions.values())} (limit 1)`,
);
