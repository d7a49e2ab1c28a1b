import { useEffect } from 'react';
import { preventScreenCapture } from '@/platform/screen_capture';
import { appStore } from '@/stores';
import { useAppState } from '../use_app_state';

/** Keeps the screen out of pictures for as long as the person wants that. A new window knows nothing of it. */
export function useScreenProtection(): void {
  const isActive = useAppState() === 'active';
  useEffect(() => {
    if (isActive && appStore.utilsStore.isScreenshotPreventionEnabled) void preventScreenCapture();
  }, [isActive]);
}
