import type { InstrumentConfig, ProductConfig } from '@/config/web_config';
import { OmsService } from '@/services/oms_service';

/** Currencies of a conversion, and the configuration with which the back end calculates its price. */
export type ConversionPair = {
  usd: ProductConfig;
  cad: ProductConfig;
  instrument: InstrumentConfig;
  configId: string;
};

/** Returns the pair for converting US to Canadian dollars, or undefined if the exchange doesn't offer it. */
export function getConversionPair(): ConversionPair | undefined {
  const [usd, cad] = [OmsService.getProduct('USD'), OmsService.getProduct('CAD')];
  const instrument = OmsService.getInstrumentOfPair('USD', 'CAD');
  const config = usd?.convertConfigs.find(({ instrumentId }) => instrumentId === instrument?.instrumentId);
  return usd && cad && instrument && config && { usd, cad, instrument, configId: config._id };
}
