import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { saveUserChange } from '@/actions/account/save_user_change';
import { sendWithLoader } from '@/actions/requests/send_with_loader';
import type { NotificationPreferences } from '@/api/records/user';
import { Switch } from '@/components/buttons/switch/switch';
import { NotificationSettingsItem } from '@/components/list_items/notification_settings_item';
import { BaseText } from '@/components/text/base_text';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { COLORS, INK, TEXT } from '@/config/theme';
import { aboveSystemBar } from '@/platform/safe_area';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { PREFERENCES } from './preferences';
import { usePushSwitch } from './use_push_switch';

/** Settings for push notifications on this phone and for emails. */
export const NotificationSettings = observer(() => {
  const appStore = useStores();
  const { userStore } = appStore;
  const push = usePushSwitch();
  const preferences = userStore.userData?.notificationPreferences;
  if (!userStore.userData) return null;

  const change = (name: keyof NotificationPreferences, isOn: boolean) => {
    const send = () =>
      saveUserChange(appStore, {
        send: () => RestApiService.userApi.userUpdateNotificationPreferences({ [name]: isOn }),
        getChanges: (user) => ({
          notificationPreferences: { ...user.notificationPreferences, [name]: isOn },
        }),
      });
    return sendWithLoader(appStore, send, { isInvisible: true });
  };

  return (
    <BaseWrapper backButton title="notifications:title" contentContainerStyle={styles.content}>
      <View style={styles.box}>
        <View style={styles.texts}>
          <BaseText textKey="notifications:box_title" style={styles.heading} />
          <BaseText textKey="notifications:box_subtitle" style={styles.text} />
        </View>
        <Switch
          accessibilityLabel={i18n.t('notifications:box_title')}
          value={push.isOn}
          handleOnPress={push.toggle}
        />
      </View>
      <BaseText
        capitalize
        accessibilityRole="header"
        textKey="notifications:customize"
        style={styles.section}
      />
      {PREFERENCES.map(({ name, title, description }) => {
        const isOn = preferences?.[name] ?? false;
        return (
          <NotificationSettingsItem
            key={name}
            title={title}
            subtitle={description}
            valueSwitch={isOn}
            onSwitch={() => void change(name, !isOn)}
          />
        );
      })}
    </BaseWrapper>
  );
});

const styles = StyleSheet.create({
  content: { paddingTop: scaleHeight(14), paddingBottom: aboveSystemBar(scaleHeight(30)) },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(14),
    padding: scaleWidth(16),
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.CATSKILL,
  },
  texts: { flex: 1, gap: scaleHeight(4) },
  heading: TEXT.row,
  text: { ...TEXT.detail, color: INK.quiet },
  section: { ...TEXT.label, marginTop: scaleHeight(26), marginBottom: scaleHeight(4), color: INK.quiet },
});
