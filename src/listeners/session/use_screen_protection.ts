import { useEffect } from 'react';
import { preventScreenCapture } from '@/platform/screen_capture';
import { appStore } from '@/stores';
import { useAppState } from '../use_app_state';

/**
 * Prevents screenshots and recordings from the start. Only Android has a switch for it. Runs again each time the app
 * comes to the front, because a new Android window allows them.
 */
export function useScreenProtection(): void {
  const isActive = useAppState() === 'active';
  useEffect(() => {
    if (isActive && appStore.utilsStore.isScreenshotPreventionEnabled) void preventScreenCapture();
  }, [isActive]);
}
