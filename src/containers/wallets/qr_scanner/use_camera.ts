import { useEffect, useState } from 'react';
import { useLatest } from '@/listeners/use_latest';
import { alert } from '@/platform/alert';
import { onAppState } from '@/platform/app_state';
import { getCameraPermission, requestCameraPermission } from '@/platform/camera_permission';
import { openSettings } from '@/platform/settings_page';
import { i18n } from '@/translations';

/** Whether the camera may be used. Asks for it, and says where it can be allowed when it isn't. */
export function useCamera(leave: () => void): boolean {
  const [isAllowed, setAllowed] = useState(false);
  const goBack = useLatest(leave);

  useEffect(() => {
    let stopWaiting = () => {};
    let isGone = false;

    const check = async () => {
      const known = await getCameraPermission();
      const answer = known === 'denied' ? await requestCameraPermission() : known;
      if (isGone) return;
      if (answer === 'granted') setAllowed(true);
      else {
        alert(i18n.t('send_receive:permission_required'), i18n.t('send_receive:enable_camera'), [
          { text: i18n.t('common:ok'), onPress: goBack },
          { text: i18n.t('common:open_settings'), onPress: changeSettings },
        ]);
      }
    };
    const changeSettings = () => {
      stopWaiting = onAppState((state) => {
        if (state !== 'active') return;
        stopWaiting();
        void check();
      });
      void openSettings();
    };

    void check();
    return () => {
      isGone = true;
      stopWaiting();
    };
  }, []);
  return isAllowed;
}
