/*
 * Checks the camera permission on mounting, and again when the app becomes active after a visit to
 * the settings. The result starts as false and only ever changes to true.
 */
import { useEffect, useState } from 'react';
import { showCameraDenied } from '@/components/picture_choice/show_camera_denied';
import { useLatest } from '@/listeners/use_latest';
import { onAppState } from '@/platform/app_state';
import { getCameraPermission, requestCameraPermission } from '@/platform/camera_permission';
import { openSettings } from '@/platform/settings_page';

/**
 * Returns true if the app has permission to use the camera. Asks the user for permission. After a refusal, explains how
 * to change the settings.
 */
export function useCamera(leave: () => void): boolean {
  const [isAllowed, setAllowed] = useState(false);
  // The effect below runs once, so `useLatest` keeps it from holding on to the first render's
  // `leave`.
  const goBack = useLatest(leave);

  useEffect(() => {
    let stopWaiting = () => {};
    let isUnmounted = false;

    const check = async () => {
      const known = await getCameraPermission();
      // Only "denied" leads to a request; other answers are used as they are.
      const answer = known === 'denied' ? await requestCameraPermission() : known;
      if (isUnmounted) return;
      if (answer === 'granted') setAllowed(true);
      else showCameraDenied(goBack, changeSettings);
    };
    const changeSettings = () => {
      // Listens before the settings open, so the return can't be missed.
      stopWaiting = onAppState((state) => {
        if (state !== 'active') return;
        stopWaiting();
        void check();
      });
      void openSettings();
    };

    void check();
    return () => {
      isUnmounted = true;
      stopWaiting();
    };
  }, []);
  return isAllowed;
}
