import { initialWindowMetrics } from 'react-native-safe-area-context';
import { platformOS } from './os';

export { SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';

/** What notch and home bar take from the screen, as known at the start. */
export const INITIAL_INSETS = initialWindowMetrics?.insets ?? { top: 0, right: 0, bottom: 0, left: 0 };

/** The height of Android's own navigation bar in points; 0 on iPhones. */
export const NAVIGATION_BAR_HEIGHT = platformOS.isAndroid ? INITIAL_INSETS.bottom : 0;
