import { useEffect } from 'react';
import { getInitialLink, onLink } from '@/platform/links';
import { platformOS } from '@/platform/os';
import { Logger } from '@/services/logger';
import { readLink } from '@/services/read_link';
import type { AppStore } from '@/stores/app_store';
import { useStores } from '@/stores/context';
import { navigateTo } from './routes/navigate_to';

/** The first screens must stand before another opens over them. */
const SIGN_UP_DELAY = platformOS.isIOS ? 800 : 1800;

let isInitialHandled = false;

/** Keeps the promotion code or affiliate tag of a link for the sign-up, and opens it for a signed-out person. */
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
  const invitation = readLink(link);
  if (!invitation) return;
  if ('promoCode' in invitation) authStore.setPromoCode(invitation.promoCode);
  else authStore.setAffiliateTag(invitation.affiliateTag);
  setTimeout(() => {
    if (!authStore.isAuthorized) navigateTo('SignUp');
  }, SIGN_UP_DELAY);
}
