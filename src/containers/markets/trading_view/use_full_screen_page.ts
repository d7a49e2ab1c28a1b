import { useIsFocused } from '@react-navigation/native';
import type { ViewStyle } from 'react-native';
import { useLandscapeStyle } from '@/platform/orientation';
import { useStores } from '@/stores/context';

/**
 * Returns the style of a page that contains a chart. The page must render nothing else while the chart is in full
 * screen. The component must be an observer.
 */
export function useFullScreenPage() {
  const { isChartFullScreenMode } = useStores().utilsStore;
  const isFullScreen = useIsFocused() && isChartFullScreenMode;
  const sideways = useLandscapeStyle();
  return { isFullScreen, pageStyle: isFullScreen ? sideways : UPRIGHT };
}

const UPRIGHT: ViewStyle = { flex: 1 };
