import { useEffect, useRef, useState } from 'react';
import { useLatest } from '@/listeners/use_latest';
import { useReturn } from '@/listeners/use_return';
import { alert } from '@/platform/alert';
import { platformOS } from '@/platform/os';
import { push } from '@/platform/push';
import { openNotificationSettings } from '@/platform/settings_page';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';

const isAllowed = async () => (await push.getPermission()) === 'granted';

/** Whether push messages reach this phone. Only its own settings can end that, and mostly only they can begin it. */
export function usePushSwitch() {
  const { authStore } = useStores();
  const [isOn, setOn] = useState(authStore.pushToken !== '');
  /** The person has pressed the switch, and wants to know what comes of it. */
  const isWanted = useRef(false);

  const look = useLatest(async () => setOn(authStore.pushToken !== '' && (await isAllowed())));
  useEffect(() => void look(), []);

  const register = async () => {
    if (platformOS.isIOS && (await push.requestPermission()) !== 'granted') return;
    const token = await push.register();
    if (token) {
      authStore.setPushToken(token);
      await look();
    } else if (isWanted.current) alert('', i18n.t('notifications:not_registered'));
  };

  useReturn(async () => {
    if (authStore.pushToken || !(await isAllowed())) await look();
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
