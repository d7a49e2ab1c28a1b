import { settings } from '@/platform/settings';
import type { InstrumentConfig, ProductConfig } from './web_config';

/** What differs between the two environments. */
const ORIGINS = { stage: 'https://dev.qova.example', prod: 'https://qova.example' };
const publicOrigin = ORIGINS.prod;

/**
 * The exchange as this build knows it. The web configuration reaches it only through its setters; a
 * missing or unknown environment counts as production.
 */
export const QOVA_CONFIG = {
  apConfig: { omsId: 1 },
  allowedCountries: 'CA',
  products: [] as ProductConfig[],
  instruments: [] as InstrumentConfig[],
  /** Sending money out asks for a two-factor code. */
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
