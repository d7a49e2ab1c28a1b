import type { ReactElement } from 'react';
import { initialWindowMetrics, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useUprightWindow } from '@/platform/orientation';
import { INSETS } from '@/platform/safe_area';
import { keepSplash } from '@/platform/splash';

void keepSplash();

let app: ReactElement | undefined;

/**
 * Loads the app once its window is upright and has a size, because the app's modules measure the window when they are
 * imported. Usually, this is the case at once. But the user may hold the phone sideways, and if a push message starts
 * the app in the background, there is no window until the user opens the app.
 */
export const FirstWindow = () => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>
    <Measured />
  </SafeAreaProvider>
);

function Measured() {
  const insets = useSafeAreaInsets();
  const isUpright = useUprightWindow();
  if (!app && isUpright) {
    Object.assign(INSETS, insets);
    const { App } = require('./app') as typeof import('./app');
    app = <App />;
  }
  return app;
}
