import { searchMatch } from '@/components/list_items/base_row/search_match';
import type { MarketRow } from '@/services/market_row';
import { OmsService } from '@/services/oms_service';

/** The markets that are shown to anybody, and of them those whose two products match what was typed. */
export const findMarkets = (markets: readonly MarketRow[], query: string): MarketRow[] =>
  markets.filter(({ instrumentId }) => {
    const [base, quote] = OmsService.getInstrumentProducts(instrumentId);
    if (!base || !quote || OmsService.getInstrument(instrumentId)?.visible === false) return false;
    return searchMatch(query, [base.symbol, quote.symbol, base.fullName, quote.fullName]);
  });
