import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { COLORS } from '@/config/theme';
import { AnalyticsManager } from '@/services/analytics_manager';
import { useStores } from '@/stores/context';
import { navigatorRef } from './routes/navigate_to';
import { SignedIn } from './signed_in';
import { SignedOut } from './signed_out';

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: COLORS.WHITE } };

/** Shows the screens for signed-in or signed-out users. Signing in or out closes all open screens. */
export const Navigation = observer(() => {
  const { isAuthorized, isHydrated } = useStores().authStore;
  const shown = useRef<string>(undefined);

  const reportScreen = () => {
    const name = navigatorRef.getCurrentRoute()?.name;
    if (name && name !== shown.current) AnalyticsManager.setScreen(name);
    shown.current = name;
  };

  // Waits for the stored user name, because the first screen of a signed-out user depends on it.
  if (!isAuthorized && !isHydrated) return null;
  return (
    <NavigationContainer
      ref={navigatorRef}
      theme={theme}
      navigationInChildEnabled
      documentTitle={{ enabled: false }}
      onReady={reportScreen}
      onStateChange={reportScreen}
    >
      {isAuthorized ? <SignedIn /> : <SignedOut />}
    </NavigationContainer>
  );
});
