import { matchesSearch } from '@/components/list_items/base_row/search_match';
import type { MarketRow } from '@/services/market_row';
import { OmsService } from '@/services/oms_service';

/** Whether people get to see an instrument at all. */
export const isShown = (instrumentId: number) =>
  OmsService.isConfigured(instrumentId) && OmsService.getInstrument(instrumentId)?.visible !== false;

/** The markets whose two products match what was typed. */
export const findMarkets = (markets: readonly MarketRow[], query: string): MarketRow[] =>
  markets.filter(({ instrumentId }) => {
    const products = OmsService.getInstrumentProducts(instrumentId);
    const texts = products.flatMap((product) => (product ? [product.symbol, product.fullName] : []));
    return isShown(instrumentId) && matchesSearch(query, texts);
  });
