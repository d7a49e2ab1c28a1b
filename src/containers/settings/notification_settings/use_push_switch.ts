import { useEffect, useRef, useState } from 'react';
import { useForegroundReturn } from '@/listeners/use_foreground_return';
import { useLatest } from '@/listeners/use_latest';
import { alert } from '@/platform/alert';
import { platformOS } from '@/platform/os';
import { push } from '@/platform/push';
import { openNotificationSettings } from '@/platform/settings_page';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';

const isAllowed = async () => (await push.getPermission()) === 'granted';

/**
 * State of the switch for push notifications. The app can't turn notifications off, and can turn them on only if iOS
 * still shows its permission prompt. In all other cases, the switch opens the phone's settings.
 */
export function usePushSwitch() {
  const { authStore } = useStores();
  const [isOn, setOn] = useState(authStore.pushToken !== '');
  /**
   * True after the user has pressed the switch. The app also tries to register for push notifications whenever it
   * returns to the foreground. If that fails, it shows an error only if the user has pressed the switch.
   */
  const isWanted = useRef(false);

  const refresh = useLatest(async () => setOn(authStore.pushToken !== '' && (await isAllowed())));
  useEffect(() => void refresh(), []);

  const register = async () => {
    if (platformOS.isIOS && (await push.requestPermission()) !== 'granted') return;
    const token = await push.register();
    if (token) {
      authStore.setPushToken(token);
      await refresh();
    } else if (isWanted.current) alert('', i18n.t('notifications:not_registered'));
  };

  useForegroundReturn(async () => {
    if (authStore.pushToken || !(await isAllowed())) await refresh();
    else await register();
    isWanted.current = false;
  });

  const toggle = async () => {
    isWanted.current = true;
    const mayAsk = platformOS.isIOS && (await push.getPermission()) === 'denied';
    await (mayAsk ? register() : openNotificationSettings());
  };
  return { isOn, toggle };
}
