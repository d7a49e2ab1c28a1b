/*
 * Builds the account section of the settings: two switches for trading and four rows that open
 * other screens. Both switches depend on whether the user is verified, and the shown values are
 * derived from the stores on each render. Advanced trading is switched directly in the market
 * store, while the order confirmation goes through an asynchronous action that can fail.
 */
import { observer } from 'mobx-react-lite';
import { needsOrderConfirmation, setOrderConfirmation } from '@/actions/account/trade_confirmation';
import { alertFailure } from '@/actions/alert_failure';
import { createSessionCheck } from '@/actions/create_session_check';
import { useOnePress } from '@/components/buttons/use_one_press';
import { SettingsOption } from '@/components/list_items/settings_option';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useAccountStanding } from '@/listeners/use_account_standing';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { useStores } from '@/stores/context';
import { Section } from './section';

const { SETTINGS } = SCREENS_CONFIG;

/** Settings for trading and for the user's personal data. */
export const AccountRows = observer(() => {
  const appStore = useStores();
  const { navigate } = useAppNavigation();
  const { marketStore } = appStore;
  const { userData } = appStore.userStore;
  const { isVerified } = useAccountStanding(userData);
  // For a user who isn't verified, both switches are off and disabled, whatever is stored. The
  // stored setting isn't changed by this and shows again once the user is verified.
  const isAdvanced = isVerified && marketStore.isAdvancedTradingOn;
  const isConfirming = isVerified && needsOrderConfirmation(appStore);

  // The new value is the opposite of what the switch showed in the last render: shown as on, it
  // requests false.
  const toggleConfirmation = useOnePress(() => {
    // Created before the request starts, so that it stands for the session in which the switch was
    // pressed. Created inside the handler for failures, it would describe whatever session is
    // active by then.
    const isSameSession = createSessionCheck(appStore);
    return setOrderConfirmation(appStore, !isConfirming).catch((failure) => {
      // A failure that arrives after the session has changed is dropped, so the next user doesn't
      // see a message about someone else's setting.
      if (isSameSession()) alertFailure(failure);
    });
  });

  return (
    <Section title="settings:account">
      <SettingsOption
        textKey="settings:advanced_trading"
        icon="advanced_trading"
        disabled={!isVerified}
        valueSwitch={isAdvanced}
        onSwitch={() => marketStore.setIsAdvancedTradingOn(!isAdvanced)}
      />
      <SettingsOption textKey="settings:alerts" icon="notif" onPress={() => navigate(SETTINGS.ALERTS)} />
      <SettingsOption
        textKey="settings:contacts"
        icon="contacts"
        onPress={() => navigate(SETTINGS.CONTACTS)}
      />
      <SettingsOption
        textKey="settings:personal_info"
        icon="account-outline"
        iconType="materialCommunity"
        onPress={() => navigate(SETTINGS.PERSONAL_INFORMATION)}
      />
      <SettingsOption
        textKey="settings:switch_accounts"
        icon="account-multiple-outline"
        iconType="materialCommunity"
        onPress={() => navigate(SETTINGS.SWITCH_ACCOUNTS)}
      />
      <SettingsOption
        textKey="settings:order_confirmation"
        icon="account-question-outline"
        iconType="materialCommunity"
        disabled={!isVerified}
        valueSwitch={isConfirming}
        onSwitch={toggleConfirmation}
      />
    </Section>
  );
});
