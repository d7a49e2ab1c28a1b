import { SCREENS_CONFIG } from '@/config/screens_config';
import type { AuthStore } from '@/stores/auth_store';
import { askForTwoFactor } from './ask_for_two_factor';
import type { TabBarProps } from './tab_bar_props';

/** Leads to the gifts; money leaves only with two-factor codes. */
export function sendGift({ is2FARequired }: AuthStore, navigation: TabBarProps['navigation']) {
  if (is2FARequired) navigation.navigate(SCREENS_CONFIG.SETTINGS.SEND_GIFT);
  else askForTwoFactor('wallets:access_with_2fa_funds_gift', navigation);
}
