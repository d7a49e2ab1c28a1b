/*
 * Decides what the app shows from launch on. While the module loads, it silences some log
 * messages, starts loading the fonts and looks for a missing setting. `App` then puts the handlers
 * for gestures, the keyboard and touches around either a notice about that setting or `Started`.
 * `Started` follows the outcome that `useStart` reports, and mounts the stores and the navigation
 * only when it is `ready`.
 */
import { ActionSheetProvider } from '@expo/react-native-action-sheet';
import { LogBox, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { TouchGuard } from '@/components/overlays/touch_guard';
import { StartNotice } from '@/components/start_notice';
import { UnderMaintenance } from '@/components/under_maintenance';
import { ErrorBoundary } from '@/components/wrappers/error_boundary';
import { KeyboardBar } from '@/components/wrappers/keyboard_bar';
import { COLORS } from '@/config/theme';
import { useScreenProtection } from '@/listeners/session/use_screen_protection';
import { useStart } from '@/listeners/session/use_start';
import { lazyScreen } from '@/navigation/lazy_screen';
import { loadLaterScreens } from '@/navigation/screens';
import { loadFonts } from '@/platform/fonts';
import { isInPageQuery } from '@/platform/page_query';
import { settings } from '@/platform/settings';
import { useLightStatusBarIcons } from '@/platform/status_bar';
import { appStore } from '@/stores';
import { StoresProvider } from '@/stores/context';
import { i18n, phrase } from '@/translations';
import { Root } from './root';

// A text matches if it occurs anywhere in a message, so a short entry such as `injected` can
// silence unrelated messages too.
LogBox.ignoreLogs([
  'messaging',
  'injected',
  'source.uri',
  'removeListener',
  'Overriding previous layout',
  'Non-serializable values',
]);
// Not awaited, so the first render can come before the fonts have loaded.
void loadFonts();

const isGalleryAsked = process.env.EXPO_PUBLIC_APP_ENV === 'stage' && isInPageQuery('gallery');
/**
 * Page that shows the app's components to developers. It isn't a screen of a navigator, so it can't be loaded with
 * `getScreen`.
 */
const Gallery = lazyScreen(async () => (await loadLaterScreens()).laterScreens.Gallery());

/**
 * Takes the first name whose setting is falsy, so an empty text counts as missing too. If both are
 * missing, the notice names `API_URL`.
 */
const missingSetting = (['API_URL', 'ALPHA_POINT_WS_HOST'] as const).find((name) => !settings[name]);

export const App = () => (
  <GestureHandlerRootView style={styles.app}>
    <KeyboardProvider>
      <TouchGuard>
        {missingSetting ? (
          <StartNotice textKey={phrase(i18n.t('default_errors:missing_setting', { name: missingSetting }))} />
        ) : (
          <Started />
        )}
      </TouchGuard>
      <KeyboardBar />
    </KeyboardProvider>
  </GestureHandlerRootView>
);

/** Shows the app, or a notice if the exchange can't be reached or is under maintenance. */
function Started() {
  const { shown, retry } = useStart();
  // The status bar icons must be light on the splash screen, because it is dark.
  useLightStatusBarIcons(!shown || shown === 'maintenance');
  // The hooks must stay above the `switch`, because React needs the same hooks in the same order
  // on each render.
  useScreenProtection();
  switch (shown) {
    case 'maintenance':
      return <UnderMaintenance />;
    case 'unreachable':
      return <StartNotice textKey="default_errors:exchange_unreachable" onRetry={retry} />;
    case 'ready':
      return (
        <StoresProvider appStore={appStore}>
          <ErrorBoundary>
            <ActionSheetProvider>{isGalleryAsked ? <Gallery /> : <Root />}</ActionSheetProvider>
          </ErrorBoundary>
        </StoresProvider>
      );
    // Fills the screen while `shown` has no value yet.
    default:
      return <View style={styles.app} />;
  }
}

const styles = StyleSheet.create({ app: { flex: 1, backgroundColor: COLORS.WHITE } });
