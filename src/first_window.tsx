import type { ComponentType } from 'react';
import { initialWindowMetrics, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { INSETS } from '@/platform/safe_area';
import { keepSplash } from '@/platform/splash';

void keepSplash();

let App: ComponentType | undefined;

/**
 * Loads the app once the size of its window is known, because the app's modules measure the window when they are
 * imported. The size is usually known at once. But if a push message starts the app in the background, there is no
 * window until the user opens the app.
 */
export const FirstWindow = () => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>
    <Measured />
  </SafeAreaProvider>
);

function Measured() {
  const insets = useSafeAreaInsets();
  if (!App) {
    Object.assign(INSETS, insets);
    App = (require('./app') as typeof import('./app')).App;
  }
  return <App />;
}
