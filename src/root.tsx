import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { keepSession } from '@/actions/session/keep_session';
import { loadIconFonts } from '@/components/icons/icon_sets';
import { useAccount } from '@/listeners/session/use_account';
import { useFingerprintCheck } from '@/listeners/session/use_fingerprint_check';
import { useMarketsPoll } from '@/listeners/session/use_markets_poll';
import { usePushRegistration } from '@/listeners/session/use_push_registration';
import { useStartSteps } from '@/listeners/session/use_start_steps';
import { Navigation } from '@/navigation/navigation';
import { loadLaterScreens } from '@/navigation/screens';
import { useDeepLinks } from '@/navigation/use_deep_links';
import { quietly } from '@/platform/quietly';
import { AppLayers } from '@/shell/app_layers';
import { CaptchaHost } from '@/shell/captcha_host';
import { CongratulationsSendModal } from '@/shell/congratulations_send_modal/congratulations_send_modal';
import { useStores } from '@/stores/context';

/**
 * Delay in ms before the app preloads the icon fonts and the code of all screens except the first one. By then, the
 * first screen has loaded.
 */
const AFTER_START = 3000;

/**
 * Renders the navigation and everything that appears above it. Also runs the tasks that belong to no screen, such as
 * keeping the session alive.
 */
export const Root = observer(() => {
  const appStore = useStores();
  useEffect(() => keepSession(appStore), [appStore]);
  useAccount();
  useMarketsPoll();
  useStartSteps();
  useFingerprintCheck();
  usePushRegistration();
  useDeepLinks();
  useEffect(() => {
    const timer = setTimeout(() => {
      // Preloads the icon fonts. Otherwise, the first icon of each font would appear late.
      void loadIconFonts();
      // Preloads the code of all screens except the first one. Otherwise, the next screen that the user opens would
      // appear late in browsers.
      void quietly(loadLaterScreens, undefined);
    }, AFTER_START);
    return () => clearTimeout(timer);
  }, []);
  return (
    <AppLayers>
      <Navigation />
      <CongratulationsSendModal />
      <CaptchaHost />
    </AppLayers>
  );
});
