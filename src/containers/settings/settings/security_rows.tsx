import { observer } from 'mobx-react-lite';
import { SettingsOption } from '@/components/list_items/settings_option/settings_option';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { platformOS } from '@/platform/os';
import { allowScreenCapture, preventScreenCapture } from '@/platform/screen_capture';
import type { AppStore } from '@/stores/app_store';
import { AuthMobileType } from '@/stores/auth_store';
import { useStores } from '@/stores/context';
import { Section } from './section';

const { SETTINGS } = SCREENS_CONFIG;

/** How the account is kept safe. */
export const SecurityRows = observer(() => {
  const appStore = useStores();
  const { navigate } = useAppNavigation();
  const { authStore, utilsStore } = appStore;
  const { isScreenshotPreventionEnabled: isPrevented } = utilsStore;

  const togglePrevention = () => {
    void (isPrevented ? allowScreenCapture() : preventScreenCapture());
    utilsStore.setIsScreenshotPreventionEnabled(!isPrevented);
  };

  return (
    <Section title="settings:security">
      <SettingsOption
        disabled
        textKey="settings:2fa"
        icon="change_passsword"
        valueSwitch={authStore.is2FARequired}
      />
      <SettingsOption
        textKey="settings:notifications"
        icon="notif"
        onPress={() => navigate(SETTINGS.NOTIFICATION_SETTINGS)}
      />
      <SettingsOption
        textKey="settings:change_password"
        icon="change_passsword"
        onPress={() => navigate(SETTINGS.CHANGE_PASSWORD)}
      />
      <SettingsOption
        disabled
        textKey="settings:biometric"
        icon="finger_settings"
        valueSwitch={isBiometricOn(appStore)}
      />
      <SettingsOption
        textKey="settings:trusted_person"
        icon="account-lock-outline"
        iconType="materialCommunity"
        onPress={() => navigate(SETTINGS.TRUSTED_CONTACT)}
      />
      {platformOS.isAndroid ? (
        <SettingsOption
          textKey="settings:screenshot_prevention"
          icon="cellphone-screenshot"
          iconType="materialCommunity"
          valueSwitch={isPrevented}
          onSwitch={togglePrevention}
        />
      ) : null}
    </Section>
  );
});

/** The person signs in with their face or finger on this phone. */
function isBiometricOn({ authStore, userStore }: AppStore): boolean {
  const userId = String(userStore.userData?.userId);
  const saved = authStore.users.find((user) => String(user.userId) === userId);
  return authStore.biometryType !== null && saved?.auth === AuthMobileType.Biometric;
}
