import type { InstrumentConfig } from '@/config/web_config';
import { OmsService } from '@/services/oms_service';
import { findMainInstrument } from '@/services/trading/price_in_cad';

/** Returns the main market of each of the first five assets in the exchange's list of markets. */
export function getFirstMarkets(): InstrumentConfig[] {
  const markets = OmsService.instrumentsArray.flatMap(
    ({ product1Id }) => findMainInstrument(product1Id) ?? [],
  );
  return [...new Set(markets)].slice(0, 5);
}
