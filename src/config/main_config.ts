import { settings } from '@/platform/settings';

const isProduction = settings.APP_ENV === 'prod';

/** Build settings and fixed switches. */
export const MAIN_CONFIG = {
  ENV: settings.APP_ENV,
  API_URL: settings.API_URL,
  SUMSUB_API_URL: settings.SUMSUB_API_URL,
  CDN_TEMPLATES_URL: settings.CDN_TEMPLATES_URL,
  SINGULAR_API_KEY: settings.SINGULAR_API_KEY,
  SINGULAR_SECRET: settings.SINGULAR_SECRET,
  SARDINE_CLIENT_ID: settings.SARDINE_CLIENT_ID,
  /** Kinds of biometrics that can be used to sign in. */
  SUPPORTED_LIST_BIOMETRICS: ['FaceID', 'TouchID', 'Fingerprint'] as readonly string[],
  /** Minutes in the background after which a session ends. */
  SESSION_TIME: 30,
  /** Prints log messages to the console. */
  ENABLE_LOGS: false,
  /** Prints gateway messages and reported errors to the console. */
  ENABLE_SOCKETS_LOGS: false,
  /** Id of the currency in which the back end returns portfolio and staking values. */
  BASE_FIAT_ID: isProduction ? 7 : 5,
};
