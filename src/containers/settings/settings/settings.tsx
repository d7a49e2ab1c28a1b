import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { askToSignOut } from '@/actions/session/ask_to_sign_out';
import { SettingsOption } from '@/components/list_items/settings_option';
import { BioAuthDisclaimer } from '@/components/modals/bio_auth_disclaimer';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, TEXT } from '@/config/theme';
import { device } from '@/platform/device';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { AccountRows } from './account_rows';
import { AdditionalRows } from './additional_rows';
import { ProfileHeader } from './profile_header';
import { SecurityRows } from './security_rows';
import { useBiometricSwitch } from './use_biometric_switch';

/** Main page of the settings. */
export function Settings() {
  const appStore = useStores();
  const biometrics = useBiometricSwitch();
  const offset = useSharedValue(0);
  const follow = useAnimatedScrollHandler(({ contentOffset }) => {
    offset.set(contentOffset.y);
  });

  return (
    <View style={styles.screen}>
      <Animated.ScrollView
        bounces={false}
        onScroll={follow}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
      >
        <ProfileHeader offset={offset} />
        <View style={styles.rows}>
          <AccountRows />
          <SecurityRows toggleBiometrics={biometrics.toggle} />
          <AdditionalRows />
          <SettingsOption
            logoutMode
            textKey="settings:logout"
            icon="signout"
            onPress={() => askToSignOut(appStore)}
          />
          <BaseText style={styles.version}>
            {i18n.t('settings:app_version', { version: device.appVersion })}
          </BaseText>
        </View>
      </Animated.ScrollView>
      <BioAuthDisclaimer {...biometrics.disclaimer} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.WHITE },
  list: { paddingHorizontal: scaleWidth(20), paddingBottom: scaleHeight(30) },
  // The rows scroll over the profile header and must hide it.
  rows: { backgroundColor: COLORS.WHITE },
  version: { ...TEXT.caption, marginTop: scaleHeight(16), textAlign: 'center', color: INK.quiet },
});
