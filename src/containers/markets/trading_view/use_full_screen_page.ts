import { useIsFocused } from '@react-navigation/native';
import type { ViewStyle } from 'react-native';
import { useLandscapeStyle } from '@/platform/orientation';
import { useStores } from '@/stores/context';

/** For the page around a chart, an observer: while the chart fills the phone, it draws nothing else. */
export function useFullScreenPage() {
  const { isChartFullScreenMode } = useStores().utilsStore;
  const isFullScreen = useIsFocused() && isChartFullScreenMode;
  const sideways = useLandscapeStyle();
  return { isFullScreen, pageStyle: isFullScreen ? sideways : UPRIGHT };
}

const UPRIGHT: ViewStyle = { flex: 1 };
