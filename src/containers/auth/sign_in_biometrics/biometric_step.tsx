import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { signInWithBiometrics } from '@/actions/sign_in/sign_in_with_biometrics';
import { BaseButton } from '@/components/buttons/base_button';
import { LinkButton } from '@/components/buttons/link_button';
import { Icons } from '@/components/icons/icons';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, TEXT } from '@/config/theme';
import { useLatest } from '@/listeners/use_latest';
import { platformOS } from '@/platform/os';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { forgetBiometrics } from '@/services/auth/forget_biometrics';
import { useStores } from '@/stores/context';

/** Delay in ms before the biometric prompt appears. Android can't show it until the screen is visible. */
const START_MS = platformOS.isIOS ? 0 : 800;

type Props = {
  userName: string;
  /** True once the app knows that the phone supports biometrics. */
  isSupported: boolean;
};

/** Starts biometric sign-in once the phone is known to support it. If the sign-in fails, shows a button to retry. */
export function BiometricStep({ userName, isSupported }: Props) {
  const appStore = useStores();
  const [hasFailed, setHasFailed] = useState(false);

  const signIn = async () => {
    await signInWithBiometrics(appStore, userName);
    setHasFailed(true);
  };
  const start = useLatest(signIn);
  useEffect(() => {
    if (!isSupported) return;
    const timer = setTimeout(() => start(), START_MS);
    return () => clearTimeout(timer);
  }, [isSupported]);

  return (
    <>
      {hasFailed ? (
        <BaseButton gradient onPress={signIn} style={styles.button}>
          <View style={styles.label}>
            <Icons type="materialCommunity" name="fingerprint" size={24} color={COLORS.HAITI} />
            <BaseText textKey="sign_in:biometrics" style={styles.labelText} />
          </View>
        </BaseButton>
      ) : null}
      <LinkButton
        isLarge
        text="sign_in:sign_in_with_password"
        onPress={() => forgetBiometrics(appStore.authStore)}
        style={styles.footer}
      />
    </>
  );
}

const styles = StyleSheet.create({
  button: { marginTop: scaleHeight(60) },
  label: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(10) },
  labelText: { ...TEXT.row, fontFamily: FONTS.SEMI },
  footer: { marginTop: 'auto' },
});
