import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { sendWithLoader } from '@/actions/requests/send_with_loader';
import { disableTwoFactor, enableTwoFactor, fetchTwoFactorKey } from '@/actions/security/two_factor';
import { useOnePress } from '@/components/buttons/use_one_press';
import { SettingsOption } from '@/components/list_items/settings_option';
import { Enable2faModal } from '@/components/modals/two_factor_enrolment/enable_2fa_modal';
import { useStores } from '@/stores/context';

/**
 * Delay in ms before the app preloads the secret key for two-factor codes. After that, pressing the switch shows the
 * key at once.
 */
const KEY_DELAY = 1000;

/** Switch for two-factor codes. Turning them on or off requires a code and signs the user out. */
export const TwoFactorRow = observer(() => {
  const appStore = useStores();
  const { authStore } = appStore;
  const [key, setKey] = useState('');
  const [isEnrolling, setEnrolling] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => {
      if (authStore.is2FARequired) return;
      // If preloading the secret key for two-factor codes fails, pressing the switch requests the key again.
      fetchTwoFactorKey(appStore).then(setKey, () => undefined);
    }, KEY_DELAY);
    return () => clearTimeout(timer);
  }, [appStore, authStore]);

  const loadKey = async () => setKey(await fetchTwoFactorKey(appStore));
  const showKey = async () => {
    if (key || (await sendWithLoader(appStore, loadKey, { isCancellable: true }))) setEnrolling(true);
  };
  const toggle = useOnePress(() => (authStore.is2FARequired ? disableTwoFactor(appStore) : showKey()));

  return (
    <>
      <SettingsOption
        textKey="settings:2fa"
        icon="change_passsword"
        valueSwitch={authStore.is2FARequired}
        onSwitch={toggle}
      />
      <Enable2faModal
        value={key}
        isVisible={isEnrolling}
        hide={() => setEnrolling(false)}
        enable={(code) => enableTwoFactor(appStore, code, setKey)}
      />
    </>
  );
});
