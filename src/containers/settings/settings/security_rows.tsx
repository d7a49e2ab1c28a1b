import { observer } from 'mobx-react-lite';
import { isBiometricOn } from '@/actions/security/biometric_sign_in';
import { SettingsOption } from '@/components/list_items/settings_option';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { platformOS } from '@/platform/os';
import { allowScreenCapture, preventScreenCapture } from '@/platform/screen_capture';
import { useStores } from '@/stores/context';
import { Section } from './section';
import { TwoFactorRow } from './two_factor_row';

const { SETTINGS } = SCREENS_CONFIG;

/** Settings for the security of the account. */
export const SecurityRows = observer(({ toggleBiometrics }: { toggleBiometrics: () => void }) => {
  const appStore = useStores();
  const { navigate } = useAppNavigation();
  const { utilsStore } = appStore;
  const { isScreenshotPreventionEnabled: isPrevented } = utilsStore;

  const togglePrevention = () => {
    void (isPrevented ? allowScreenCapture() : preventScreenCapture());
    utilsStore.setIsScreenshotPreventionEnabled(!isPrevented);
  };

  return (
    <Section title="settings:security">
      <TwoFactorRow />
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
        textKey="settings:biometric"
        icon="finger_settings"
        valueSwitch={isBiometricOn(appStore)}
        onSwitch={toggleBiometrics}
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
