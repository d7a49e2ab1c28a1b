/*
 * Adds two rows to the settings that open the recurring purchases and the invitation screen.
 */
import { SettingsOption } from '@/components/list_items/settings_option';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { Section } from './section';

const { SETTINGS } = SCREENS_CONFIG;

/**
 * Reads nothing from the stores, so unlike the account rows it doesn't need to be an observer. The
 * navigation function is its only dependency.
 */
export function AdditionalRows() {
  const { navigate } = useAppNavigation();
  return (
    <Section title="settings:additional">
      <SettingsOption
        textKey="settings:recurring_purchase"
        icon="stopwatch"
        iconType="entypo"
        onPress={() => navigate(SETTINGS.RECURRING_HISTORY)}
      />
      <SettingsOption
        textKey="settings:invite"
        icon="invite_user"
        onPress={() => navigate(SETTINGS.INVITE)}
      />
    </Section>
  );
}
