import { useEffect } from 'react';
import { preventScreenCapture } from '@/platform/screen_capture';
import { appStore } from '@/stores';
import { useAppState } from '../use_app_state';

/**
 * Prevents screenshots and screen recordings on Android. Repeats this each time the app comes to the foreground,
 * because Android may have created a new window, and new windows allow screenshots.
 */
export function useScreenProtection(): void {
  const isActive = useAppState() === 'active';
  useEffect(() => {
    if (isActive && appStore.utilsStore.isScreenshotPreventionEnabled) void preventScreenCapture();
  }, [isActive]);
}
