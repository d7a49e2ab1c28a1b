/**
 * Settings from `app.config.ts`, which `metro.config.js` passes to the bundler. The bundler replaces each
 * `process.env.…` expression with the setting's value, so every name must be written out.
 */
const bundled = {
  APP_ENV: process.env.EXPO_PUBLIC_APP_ENV,
  API_URL: process.env.EXPO_PUBLIC_API_URL,
  ALPHA_POINT_WS_HOST: process.env.EXPO_PUBLIC_ALPHA_POINT_WS_HOST,
  ORIGIN_URL: process.env.EXPO_PUBLIC_ORIGIN_URL,
  CHART_PAGE_ORIGIN: process.env.EXPO_PUBLIC_CHART_PAGE_ORIGIN,
  CDN_TEMPLATES_URL: process.env.EXPO_PUBLIC_CDN_TEMPLATES_URL,
  SIGNUP_SECURITY_URL: process.env.EXPO_PUBLIC_SIGNUP_SECURITY_URL,
  RECAPTCHA_PUBLIC_KEY: process.env.EXPO_PUBLIC_RECAPTCHA_PUBLIC_KEY,
  PLACES_API_KEY: process.env.EXPO_PUBLIC_PLACES_API_KEY,
  SUMSUB_API_URL: process.env.EXPO_PUBLIC_SUMSUB_API_URL,
  SINGULAR_API_KEY: process.env.EXPO_PUBLIC_SINGULAR_API_KEY,
  SINGULAR_SECRET: process.env.EXPO_PUBLIC_SINGULAR_SECRET,
  SARDINE_CLIENT_ID: process.env.EXPO_PUBLIC_SARDINE_CLIENT_ID,
  SENTRY_DSN: process.env.EXPO_PUBLIC_SENTRY_DSN,
  PAYEE_INTERAC_EMAIL: process.env.EXPO_PUBLIC_PAYEE_INTERAC_EMAIL,
  PAYEE_BANK_NAME: process.env.EXPO_PUBLIC_PAYEE_BANK_NAME,
  PAYEE_INSTITUTION_NUMBER: process.env.EXPO_PUBLIC_PAYEE_INSTITUTION_NUMBER,
  PAYEE_TRANSIT_NUMBER: process.env.EXPO_PUBLIC_PAYEE_TRANSIT_NUMBER,
  PAYEE_SWIFT_CODE: process.env.EXPO_PUBLIC_PAYEE_SWIFT_CODE,
  PAYEE_ACCOUNT_CAD: process.env.EXPO_PUBLIC_PAYEE_ACCOUNT_CAD,
  PAYEE_ACCOUNT_OTHER: process.env.EXPO_PUBLIC_PAYEE_ACCOUNT_OTHER,
};

export type SettingName = keyof typeof bundled;

/** Tests and Node scripts run without the bundler, so they read the settings from environment variables. */
const entries = Object.entries(bundled).map(([name, value]) => [name, value ?? process.env[name] ?? '']);

/** Settings with which the app was built. A missing setting is an empty string. */
export const settings: Record<SettingName, string> = Object.fromEntries(entries);
