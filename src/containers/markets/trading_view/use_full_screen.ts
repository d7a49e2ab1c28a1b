import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { ORIENTATION } from '@/config/orientation';
import { useLatest } from '@/listeners/use_latest';
import { onBackButton } from '@/platform/back_button';
import { lockToLandscapeLeft, lockToPortrait, onOrientationChange } from '@/platform/orientation';
import { useStores } from '@/stores/context';

/**
 * Switches the chart to full screen and back. Turning the phone does this automatically, unless the user has answered
 * "No" in `FullScreenQuestion`.
 */
export function useFullScreen() {
  const { utilsStore } = useStores();
  const { isChartFullScreenMode, isAutomaticFullscreenEnabled, setIsChartFullScreenMode } = utilsStore;
  const isFocused = useIsFocused();
  const isFullScreen = isFocused && isChartFullScreenMode;

  const enter = useLatest(() => {
    void lockToLandscapeLeft();
    setIsChartFullScreenMode(true);
  });
  const leave = useLatest(() => {
    if (!utilsStore.isChartFullScreenMode) return;
    setIsChartFullScreenMode(false);
    void lockToPortrait();
  });

  const followsTurns = isFocused && isAutomaticFullscreenEnabled !== false;
  useEffect(() => {
    if (followsTurns)
      return onOrientationChange((turn) => (turn === ORIENTATION.PORTRAIT ? leave() : enter()));
  }, [followsTurns]);

  useEffect(() => {
    if (isFocused) return leave; // leaves full screen when another screen opens or this screen closes
  }, [isFocused]);

  useEffect(() => {
    if (!isFullScreen) return;
    return onBackButton(() => {
      leave();
      return true;
    });
  }, [isFullScreen]);

  return { isFullScreen, enter, leave };
}
