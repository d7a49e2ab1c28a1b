import { useIsFocused } from '@react-navigation/native';
import type { ViewStyle } from 'react-native';
import { useLandscapeStyle } from '@/platform/orientation';
import { useStores } from '@/stores/context';

/**
 * Returns the style of a page that contains a chart, and whether the chart is in full screen. While `isFullScreen` is
 * true, the page must render only the chart. The calling component must be an observer.
 */
export function useFullScreenPage() {
  const { isChartFullScreenMode } = useStores().utilsStore;
  const isFullScreen = useIsFocused() && isChartFullScreenMode;
  const sideways = useLandscapeStyle();
  return { isFullScreen, pageStyle: isFullScreen ? sideways : UPRIGHT };
}

const UPRIGHT: ViewStyle = { flex: 1 };
