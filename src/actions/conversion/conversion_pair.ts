import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import { OmsService } from '@/services/oms_service';

/** What is sold, and what the back end prices it by. */
export type ConversionPair = {
  usd: ProductConfig;
  cad: ProductConfig;
  instrument: InstrumentConfig;
  configId: string;
};

/** US dollars for Canadian ones; nothing where the exchange doesn't offer that. */
export function conversionPair(): ConversionPair | undefined {
  const [usd, cad] = [OmsService.getProduct('USD'), OmsService.getProduct('CAD')];
  const instrument = OmsService.getInstrumentOfPair('USD', 'CAD');
  const config = usd?.convertConfigs.find(({ instrumentId }) => instrumentId === instrument?.instrumentId);
  return usd && cad && instrument && config && { usd, cad, instrument, configId: config._id };
}
