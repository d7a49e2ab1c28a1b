import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { alertFailure } from '@/actions/alert_failure';
import { callWithCaptcha } from '@/actions/sign_in/captcha';
import { BaseButton } from '@/components/buttons/base_button';
import { Shield } from '@/components/overlays/shield';
import { Spinner } from '@/components/spinner';
import { COLORS } from '@/config/theme';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { animateLayout } from '@/platform/layout_animation';
import { openInbox } from '@/platform/mail';
import { scaleHeight } from '@/platform/scale';
import { RestApiService } from '@/services/rest_api_service';
import { getEmailValidationError } from '@/services/validators';
import { useStores } from '@/stores/context';
import { AuthPage } from '../page/auth_page';
import { QuestionButton } from '../page/question_button';
import { AddressForm } from './address_form';
import { CheckEmail } from './check_email';

/**
 * Distance from the text field to the bottom of the button below it. The button must stay visible above the keyboard on
 * small phones.
 */
const BUTTON_BELOW = scaleHeight(110);

/**
 * Sends an email with a link for choosing a new password. The page looks the same for unknown email addresses, so that
 * nobody can find out who has an account.
 */
export function ForgotPassword() {
  const { authStore } = useStores();
  const { isFocused } = useAppNavigation();
  const [email, setEmail] = useState('');
  const [emailWasSent, setEmailWasSent] = useState(false);
  const [isResendButtonAvailable, setIsResendButtonAvailable] = useState(true);
  const [loading, setLoading] = useState(false);
  const isValid = !getEmailValidationError(email);

  const send = async () => {
    if (!isValid || loading) return;
    setLoading(true);
    try {
      await callWithCaptcha(
        authStore,
        (options) => RestApiService.authApi.authResetPasswordRequest({ email }, options),
        isFocused,
      );
      animateLayout();
      setEmailWasSent(true);
      // The user can request a second email. After that, the button for requesting another one disappears.
      setIsResendButtonAvailable(!emailWasSent);
    } catch (failure) {
      if (isFocused()) alertFailure(failure);
    } finally {
      setLoading(false);
    }
  };

  const button = emailWasSent ? (
    <BaseButton text="forgot_password:open_email" onPress={openInbox} style={styles.outlined} />
  ) : (
    <BaseButton gradient disabled={!isValid} text="common:continue" onPress={send} />
  );
  return (
    <AuthPage belowField={BUTTON_BELOW}>
      {emailWasSent ? (
        <CheckEmail email={email} />
      ) : (
        <AddressForm email={email} setEmail={setEmail} submit={send} disabled={loading} />
      )}
      <View style={styles.footer}>
        {emailWasSent && isResendButtonAvailable && !loading ? (
          <QuestionButton
            question="forgot_password:footer_title"
            answer="forgot_password:footer_button"
            onPress={send}
          />
        ) : null}
        {loading ? <Spinner style={styles.busy} /> : button}
        <Shield isWaiting={loading} />
      </View>
    </AuthPage>
  );
}

const styles = StyleSheet.create({
  footer: { marginTop: 'auto', paddingTop: scaleHeight(30), gap: scaleHeight(10) },
  busy: { height: scaleHeight(60) },
  outlined: { borderWidth: 1, borderColor: COLORS.PICTON_BLUE },
});
