import { SCREENS_CONFIG } from '@/config/screens_config';
import { alert } from '@/platform/alert';
import { i18n, type TextKey } from '@/translations';

/** Any screen's `navigation` will do. */
type Opener = { navigate(screen: typeof SCREENS_CONFIG.SETTINGS.SETTINGS): void };

/** Says why two-factor codes are needed, and leads to the settings where they are turned on. */
export const askForTwoFactor = (why: TextKey, { navigate }: Opener) =>
  alert('', i18n.t(why), [
    { text: i18n.t('common:cancel'), style: 'cancel' },
    { text: i18n.t('common:enable_2fa'), onPress: () => navigate(SCREENS_CONFIG.SETTINGS.SETTINGS) },
  ]);
