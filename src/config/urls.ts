/*
 * Puts the table together from two base addresses and the settings once, when the module loads, so
 * a later change of a setting has no effect on it.
 */
import { settings } from '@/platform/settings';

const site = 'https://qova.example';
const help = 'https://help.qova.example/articles';
/**
 * Only the privacy page depends on `APP_ENV`: 'stage' selects the separate host, and every other
 * value falls back to `site`.
 */
const privacyHost = settings.APP_ENV === 'stage' ? 'https://dev.qova.example' : site;

/** Web pages that open in the device's browser. */
export const URLS = {
  Whitelisting: `${help}/address-whitelisting`,
  PlayStoreURL: 'https://play.google.com/store/apps/details?id=app.qova',
  AppStoreURL: 'https://apps.apple.com/ca/app/qova/id0000000000',
  signup_security: settings.SIGNUP_SECURITY_URL,
  security: settings.SIGNUP_SECURITY_URL,
  Twitter: 'https://social.example/qova',
  learningMaterials: `${site}/learn`,
  questionnaire: `${help}/appropriateness-assessment`,
  recover: `${site}/recover-account`,
  privacy: `${privacyHost}/privacy`,
  banking: `${help}/institution-transit-and-account-numbers`,
  investments_limit: `${help}/investment-limit`,
  missingDeposit: `${help}/missing-interac-e-transfer`,
} as const;
