import { useEffect } from 'react';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { getInitialLink, onLink } from '@/platform/links';
import { platformOS } from '@/platform/os';
import { Logger } from '@/services/logger';
import { parseLink } from '@/services/parse_link';
import type { AppStore } from '@/stores/app_store';
import { useStores } from '@/stores/context';
import { navigateTo, navigatorRef } from './routes/navigate_to';

const { SIGN_UP } = SCREENS_CONFIG.AUTH;

/** Delay in ms before a link opens the sign-up screen. The app needs this time to show its first screen. */
const SIGN_UP_DELAY = platformOS.isIOS ? 800 : 1800;

let isInitialHandled = false;

/**
 * Stores the promotion code or affiliate tag of each link that opens the app. If the user is signed out, also opens the
 * sign-up screen, unless it is already open.
 */
export function useDeepLinks() {
  const appStore = useStores();
  useEffect(() => {
    const release = onLink((link) => handle(appStore, link));
    if (!isInitialHandled) {
      isInitialHandled = true;
      getInitialLink()
        .then((link) => link && handle(appStore, link))
        .catch((error) => Logger.warn('LinkChecker getInitialUrl error: ', error));
    }
    return release;
  }, [appStore]);
}

function handle({ authStore }: AppStore, link: string) {
  const invitation = parseLink(link);
  if (!invitation) return;
  const { promoCode, affiliateTag } = invitation;
  if (promoCode) authStore.setPromoCode(promoCode);
  if (affiliateTag) authStore.setAffiliateTag(affiliateTag);
  setTimeout(() => {
    if (authStore.isAuthorized || !navigatorRef.isReady()) return;
    // Don't open a second sign-up form, even if another page covers the first one. The user may have filled it in.
    if (!isOpen(SIGN_UP, navigatorRef.getRootState())) navigateTo(SIGN_UP);
  }, SIGN_UP_DELAY);
}

type Navigator = { routes: readonly { name: string; state?: Navigator }[] };

/** Returns true if a route is open in a navigator or in one of the navigators inside it. */
const isOpen = (name: string, navigator?: Navigator): boolean =>
  Boolean(navigator?.routes.some((route) => route.name === name || isOpen(name, route.state)));
