import { SCREENS_CONFIG } from '@/config/screens_config';
import type { AuthStore } from '@/stores/auth_store';
import { askForTwoFactor } from './ask_for_two_factor';

const { SEND_GIFT, SETTINGS } = SCREENS_CONFIG.SETTINGS;

/** The part of a screen's `navigation` that `openGifts` needs. */
type Navigation = { navigate(screen: typeof SEND_GIFT | typeof SETTINGS): void };

/**
 * Opens the gifts screen. Gifts require two-factor codes, so users who haven't enabled these codes are asked to do so
 * instead.
 */
export function openGifts({ is2FARequired }: AuthStore, navigation: Navigation) {
  if (is2FARequired) navigation.navigate(SEND_GIFT);
  else askForTwoFactor('wallets:access_with_2fa_funds_gift', navigation);
}
