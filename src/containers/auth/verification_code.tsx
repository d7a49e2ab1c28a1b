/*
 * Connects the shared code page to the two-factor step of signing in. The submitted code goes to
 * signInWithCode, which can hand back a function through onNewUser; keeping that function in state
 * is what shows the biometric disclaimer. The reset dialog is opened from the footer and has its
 * own visibility flag.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { offerBiometrics } from '@/actions/sign_in/enrol_biometrics';
import { forgetPassword } from '@/actions/sign_in/password_step';
import { signInWithCode } from '@/actions/sign_in/sign_in_with_code';
import { LinkButton } from '@/components/buttons/link_button';
import { BioAuthDisclaimer } from '@/components/modals/bio_auth_disclaimer';
import { BaseText } from '@/components/text/base_text';
import { headingStyles } from '@/components/text/heading_styles';
import { useStores } from '@/stores/context';
import { CodePage } from './page/code_page';
import { ResetVerificationModal } from './reset_verification_modal/reset_verification_modal';

/** Asks for the two-factor code during a password sign-in. */
export function VerificationCode() {
  const appStore = useStores();
  const [isResetting, setIsResetting] = useState(false);
  /** Function that completes the sign-in. Called when the user closes the disclaimer about biometric sign-in. */
  const [enter, setEnter] = useState<() => void>();
  // The effect returns forgetPassword as its cleanup, so it runs when the screen unmounts, not
  // when it appears.
  useEffect(() => forgetPassword, []);

  // The function is stored as () => open, because React would call a bare function as a state
  // updater and keep its result instead.
  return (
    <View style={styles.screen}>
      <CodePage
        title="sign_in:2FA"
        submit={(code) => signInWithCode(appStore, { code, onNewUser: (open) => setEnter(() => open) })}
        submitText="common:continue"
        canPasteAgain
        footer={
          <LinkButton isLarge text="verification_code:reset_2fa" onPress={() => setIsResetting(true)} />
        }
      >
        <BaseText textKey="sign_in:2FADescription" style={headingStyles.text} />
      </CodePage>
      <ResetVerificationModal isVisible={isResetting} hide={() => setIsResetting(false)} />
      <BioAuthDisclaimer
        isVisible={Boolean(enter)}
        close={() => {
          // Clearing the state hides the disclaimer. The constant of this render still holds the
          // function, so the next line can call it.
          setEnter(undefined);
          enter?.();
        }}
        onPress={() => offerBiometrics(appStore)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
