import { MAIN_CONFIG } from '@/config/main_config';

/** Whether people may sign in by what a phone offers. */
export const isBiometrySupported = (type: string | null) =>
  !!type && MAIN_CONFIG.SUPPORTED_LIST_BIOMETRICS.includes(type);
