import { matchesSearch } from '@/components/list_items/base_row/search_match';
import type { MarketRow } from '@/services/market_row';
import { OmsService } from '@/services/oms_service';

/** Returns true if the market is configured and not hidden from users. */
export const isMarketVisible = (instrumentId: number) =>
  OmsService.isConfigured(instrumentId) && OmsService.getInstrument(instrumentId)?.visible !== false;

/** Returns the visible markets whose base or quote product matches the search text. */
export const findMarkets = (markets: readonly MarketRow[], query: string): MarketRow[] =>
  markets.filter(({ instrumentId }) => {
    const products = OmsService.getInstrumentProducts(instrumentId);
    const texts = products.flatMap((product) => (product ? [product.symbol, product.fullName] : []));
    return isMarketVisible(instrumentId) && matchesSearch(query, texts);
  });
