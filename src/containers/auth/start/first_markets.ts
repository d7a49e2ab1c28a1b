import type { InstrumentConfig } from '@/config/web_config';
import { OmsService } from '@/services/oms_service';
import { ownInstrument } from '@/services/trading/price_in_cad';

/** Those of the first five assets: one asset may have several markets. */
export function firstMarkets(): InstrumentConfig[] {
  const markets = OmsService.instrumentsArray.flatMap(({ product1Id }) => ownInstrument(product1Id) ?? []);
  return [...new Set(markets)].slice(0, 5);
}
