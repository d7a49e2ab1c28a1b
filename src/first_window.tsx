import type { ComponentType } from 'react';
import { initialWindowMetrics, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { INSETS } from '@/platform/safe_area';
import { keepSplash } from '@/platform/splash';

void keepSplash();

let App: ComponentType | undefined;

/**
 * Loads the app once there is a window to measure, which its modules do as they load. A push runs the code of a closed
 * app long before that; otherwise the measures are there at once.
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
