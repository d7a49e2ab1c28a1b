import { useEffect } from 'react';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { getInitialLink, onLink } from '@/platform/links';
import { platformOS } from '@/platform/os';
import { Logger } from '@/services/logger';
import { parseLink } from '@/services/parse_link';
import type { AppStore } from '@/stores/app_store';
import { useStores } from '@/stores/context';
import { navigateTo, navigatorRef } from './routes/navigate_to';

/** Delay in ms before a link opens the sign-up screen. The app needs this time to show its first screen. */
const SIGN_UP_DELAY = platformOS.isIOS ? 800 : 1800;

let isInitialHandled = false;

/**
 * Stores the promotion code or affiliate tag of each link that opens the app. If the user is signed out, also opens the
 * sign-up screen, unless the user opens another screen first.
 */
export function useDeepLinks() {
  const appStore = useStores();
  useEffect(() => {
    const release = onLink((link) => {
      const shown = getShownScreen();
      handle(appStore, link, () => getShownScreen() !== shown);
    });
    if (!isInitialHandled) {
      isInitialHandled = true;
      getInitialLink()
        .then((link) => link && handle(appStore, link, navigatorRef.canGoBack))
        .catch((error) => Logger.warn('LinkChecker getInitialUrl error: ', error));
    }
    return release;
  }, [appStore]);
}

const getShownScreen = () => navigatorRef.getCurrentRoute()?.key;

/** `hasMoved` returns true if the user has opened another screen since the link opened the app. */
function handle({ authStore }: AppStore, link: string, hasMoved: () => boolean) {
  const invitation = parseLink(link);
  if (!invitation) return;
  const { promoCode, affiliateTag } = invitation;
  if (promoCode) authStore.setPromoCode(promoCode);
  if (affiliateTag) authStore.setAffiliateTag(affiliateTag);
  setTimeout(() => {
    // If the user has opened another screen, don't cover it. The user may already be typing there.
    if (!authStore.isAuthorized && navigatorRef.isReady() && !hasMoved())
      navigateTo(SCREENS_CONFIG.AUTH.SIGN_UP);
  }, SIGN_UP_DELAY);
}
