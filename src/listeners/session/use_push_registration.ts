import { useEffect, useRef } from 'react';
import { registerForPush } from '@/actions/sign_in/push_token';
import { push } from '@/platform/push';
import { Logger } from '@/services/logger';
import { useStores } from '@/stores/context';

const AFTER_START = 4000;
const AFTER_SIGN_OUT = 3000;

/**
 * Registers the phone for push notifications after the start of the app and after each sign-out. Signing out releases
 * the push token, so the next sign-in needs a new one.
 */
export function usePushRegistration() {
  const { authStore } = useStores();
  const { isAuthorized, setPushToken } = authStore;
  const wasAuthorized = useRef(isAuthorized);

  useEffect(
    () => push.listen((message) => Logger.log('NOTIFICATION: ', message), setPushToken),
    [setPushToken],
  );

  useEffect(() => {
    const timer = setTimeout(() => registerForPush(authStore), AFTER_START);
    return () => clearTimeout(timer);
  }, [authStore]);

  useEffect(() => {
    const isSignedOut = wasAuthorized.current && !isAuthorized;
    wasAuthorized.current = isAuthorized;
    if (!isSignedOut) return;
    const timer = setTimeout(() => registerForPush(authStore), AFTER_SIGN_OUT);
    return () => clearTimeout(timer);
  }, [isAuthorized, authStore]);
}
