import { MAIN_CONFIG } from '@/config/main_config';

/** Returns true if the app supports signing in with this type of biometrics. */
export const isBiometrySupported = (type: string | null) =>
  !!type && MAIN_CONFIG.SUPPORTED_LIST_BIOMETRICS.includes(type);
