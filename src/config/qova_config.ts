import { settings } from '@/platform/settings';
import type { InstrumentConfig, ProductConfig } from './web_config';

/** Origins of the two environments. */
const ORIGINS = { stage: 'https://dev.qova.example', prod: 'https://qova.example' };
const publicOrigin = ORIGINS.prod;

/**
 * Configuration of the exchange. The web configuration is added by its setters when it has loaded. A missing or unknown
 * environment counts as production.
 */
export const QOVA_CONFIG = {
  apConfig: { omsId: 1 },
  allowedCountries: 'CA',
  products: [] as ProductConfig[],
  instruments: [] as InstrumentConfig[],
  /** True if withdrawals require a two-factor code. */
  withdrawRequire2FA: false,
  showGiftButton: true,
  originUrl: settings.ORIGIN_URL || (settings.APP_ENV === 'stage' ? ORIGINS.stage : ORIGINS.prod),
  recaptchaPublicKey: settings.RECAPTCHA_PUBLIC_KEY,
  googleConfig: { placesApiKey: settings.PLACES_API_KEY },
  learnBaseUrl: `${publicOrigin}/learn/what-is-`,

  getProducts: () => QOVA_CONFIG.products,
  getInstruments: () => QOVA_CONFIG.instruments,
  setProducts(products: ProductConfig[]) {
    QOVA_CONFIG.products = products;
  },
  setInstruments(instruments: InstrumentConfig[]) {
    for (const instrument of instruments) instrument.id = instrument.instrumentId;
    QOVA_CONFIG.instruments = instruments;
  },
  setWithdrawRequire2FA(value: boolean) {
    QOVA_CONFIG.withdrawRequire2FA = value;
  },
  setIsGiftsAvailable(value: boolean) {
    QOVA_CONFIG.showGiftButton = value;
  },
};
