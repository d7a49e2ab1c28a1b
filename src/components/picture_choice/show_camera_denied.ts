import { alert } from '@/platform/alert';
import { openSettings } from '@/platform/settings_page';
import { i18n } from '@/translations';

/** Explains that the app may not use the camera, and offers to open the phone's settings. */
export const showCameraDenied = (leave?: () => void, changeSettings: () => void = openSettings) =>
  alert(i18n.t('send_receive:permission_required'), i18n.t('send_receive:enable_camera'), [
    { text: i18n.t('common:ok'), onPress: leave },
    { text: i18n.t('common:open_settings'), onPress: changeSettings },
  ]);
