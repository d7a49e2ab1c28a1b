import { SCREENS_CONFIG } from '@/config/screens_config';
import { alert } from '@/platform/alert';
import { i18n, type TextKey } from '@/translations';

/** The part of a screen's `navigation` that `askForTwoFactor` needs. */
type Navigation = { navigate(screen: typeof SCREENS_CONFIG.SETTINGS.SETTINGS): void };

/** Explains why two-factor codes are needed, and offers to open the settings to enable them. */
export const askForTwoFactor = (reason: TextKey, { navigate }: Navigation) =>
  alert('', i18n.t(reason), [
    { text: i18n.t('common:cancel'), style: 'cancel' },
    { text: i18n.t('common:enable_2fa'), onPress: () => navigate(SCREENS_CONFIG.SETTINGS.SETTINGS) },
  ]);
