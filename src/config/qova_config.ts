import { settings } from '@/platform/settings';
import type { InstrumentConfig, ProductConfig } from './web_config';

/** Web addresses of the test and the production environment. */
const ORIGINS = { stage: 'https://dev.qova.example', prod: 'https://qova.example' };
const publicOrigin = ORIGINS.prod;

/**
 * Settings of the exchange. The app loads some of them from the back end when it starts, and stores them here with the
 * setters. The web addresses are those of production, unless the app was built for the test environment.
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
