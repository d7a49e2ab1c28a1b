import { settings } from '@/platform/settings';

const isProduction = settings.APP_ENV === 'prod';

/** Build settings, and settings that are the same in all builds. */
export const MAIN_CONFIG = {
  ENV: settings.APP_ENV,
  API_URL: settings.API_URL,
  SUMSUB_API_URL: settings.SUMSUB_API_URL,
  CDN_TEMPLATES_URL: settings.CDN_TEMPLATES_URL,
  SINGULAR_API_KEY: settings.SINGULAR_API_KEY,
  SINGULAR_SECRET: settings.SINGULAR_SECRET,
  SARDINE_CLIENT_ID: settings.SARDINE_CLIENT_ID,
  /** Types of biometrics that users can sign in with. */
  SUPPORTED_LIST_BIOMETRICS: ['FaceID', 'TouchID', 'Fingerprint'] as readonly string[],
  /** Time in minutes that the app can be in the background before the session ends. */
  SESSION_TIME: 30,
  /** True to print log messages to the console. */
  ENABLE_LOGS: false,
  /** True to print reported errors and the messages of the trading engine's gateway to the console. */
  ENABLE_SOCKETS_LOGS: false,
  /** Id of the currency in which the app requests the values of portfolios and stakes. */
  BASE_FIAT_ID: isProduction ? 7 : 5,
};
