import { useEffect } from 'react';
import { platformOS } from '@/platform/os';
import { preventScreenCapture } from '@/platform/screen_capture';
import { appStore } from '@/stores';
import { useAppState } from '../use_app_state';

/**
 * Android: keeps the screen out of pictures for as long as the person wants that. A new window knows nothing of it.
 * iPhones have no switch for it, and people take pictures of their deposit address.
 */
export function useScreenProtection(): void {
  const isActive = useAppState() === 'active';
  useEffect(() => {
    if (!platformOS.isAndroid || !isActive) return;
    if (appStore.utilsStore.isScreenshotPreventionEnabled) void preventScreenCapture();
  }, [isActive]);
}
