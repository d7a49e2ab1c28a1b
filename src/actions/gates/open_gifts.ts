import { SCREENS_CONFIG } from '@/config/screens_config';
import type { AuthStore } from '@/stores/auth_store';
import { askForTwoFactor } from './ask_for_two_factor';

const { SEND_GIFT, SETTINGS } = SCREENS_CONFIG.SETTINGS;

/** Any screen's `navigation` will do. */
type Opener = { navigate(screen: typeof SEND_GIFT | typeof SETTINGS): void };

/** Leads to the gifts; money leaves only with two-factor codes. */
export function openGifts({ is2FARequired }: AuthStore, navigation: Opener) {
  if (is2FARequired) navigation.navigate(SEND_GIFT);
  else askForTwoFactor('wallets:access_with_2fa_funds_gift', navigation);
}
