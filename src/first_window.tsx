import type { ComponentType } from 'react';
import { initialWindowMetrics, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { INSETS } from '@/platform/safe_area';
import { keepSplash } from '@/platform/splash';

void keepSplash();

let App: ComponentType | undefined;

/**
 * Loads the app once its window has a size, because modules measure the window when they are imported. A push message
 * can start the app in the background, long before there is a window. Otherwise, the size is known at once.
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
