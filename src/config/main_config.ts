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
  /** Sign-in with biometrics is offered only for these kinds. */
  SUPPORTED_LIST_BIOMETRICS: ['FaceID', 'TouchID', 'Fingerprint'] as readonly string[],
  /** Whole minutes after which a session has run out. */
  SESSION_TIME: 30,
  /** Console output of `Logger`. */
  ENABLE_LOGS: false,
  /** Console output of gateway frames and reported errors. */
  ENABLE_SOCKETS_LOGS: false,
  /** The product in which the back end states portfolio and staking values. */
  BASE_FIAT_ID: isProduction ? 7 : 5,
};
