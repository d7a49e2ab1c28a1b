import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseInput } from '@/components/inputs/base_input';
import { CODE_LENGTH, CodeField } from '@/components/inputs/code_field';
import { cardStyles } from '@/components/overlays/card_styles';
import { CloseButton } from '@/components/overlays/close_button';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { InPlaceOverlay } from '@/components/overlays/in_place_overlay';
import { Shield } from '@/components/overlays/shield';
import { Spinner } from '@/components/spinner';
import { BaseText } from '@/components/text/base_text';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { getEmailValidationError } from '@/services/validators';
import { useTwoFactorReset } from './use_two_factor_reset';

const EMAIL_LENGTH = 64;

type Props = { isVisible: boolean; hide: () => void };

/**
 * Dialog that resets two-factor codes for users who have lost their authenticator app. Its close button clears the text
 * fields. If the dialog closes in any other way, the user can reopen it and continue.
 */
export function ResetVerificationModal({ isVisible, hide }: Props) {
  const reset = useTwoFactorReset(hide);
  const { stage, email, emailError, code, codeError, loading, change } = reset;
  const isEmailValid = !getEmailValidationError(email);

  const step = (
    <>
      <BaseText
        textKey={stage === 1 ? 'verification_code:reset.ask' : 'verification_code:reset.wait'}
        style={cardStyles.text}
      />
      <BaseInput
        label="sign_up:email_label"
        placeholder="sign_up:email_placeholder"
        value={email}
        onChangeText={(text) => change({ email: text.trim(), emailError: '' })}
        onBlur={() => change({ emailError: getEmailValidationError(email) })}
        errorMessage={emailError}
        maxLength={EMAIL_LENGTH}
        disabled={stage === 2}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
        wrapperStyle={[styles.field, stage === 2 && styles.dimmed]}
      />
      {stage === 1 ? (
        <BaseButton
          gradient
          disabled={!isEmailValid}
          text="verification_code:reset.send"
          onPress={reset.sendCode}
          style={styles.button}
        />
      ) : (
        <>
          <CodeField
            label="verification_code:reset.code"
            value={code}
            onChangeText={(text) => change({ code: text })}
            onFocus={() => change({ codeError: '' })}
            errorMessage={codeError}
            returnKeyType="done"
            wrapperStyle={styles.field}
          />
          <BaseButton
            gradient
            disabled={!isEmailValid || code.length !== CODE_LENGTH}
            text="verification_code:reset.submit"
            onPress={reset.submitCode}
            style={styles.button}
          />
        </>
      )}
    </>
  );

  return (
    <InPlaceOverlay
      hasClose
      isVisible={isVisible}
      hide={hide}
      name="verification_code:reset.title"
      fades
      enterMs={100}
      exitMs={100}
    >
      <View style={cardStyles.card}>
        <FittingScroll contentContainerStyle={styles.content}>
          <BaseText
            accessibilityRole="header"
            textKey="verification_code:reset.title"
            style={cardStyles.title}
          />
          {loading ? <Spinner style={styles.busy} /> : step}
          <Shield isWaiting={loading} />
        </FittingScroll>
        <CloseButton onPress={reset.startOver} style={cardStyles.close} />
      </View>
    </InPlaceOverlay>
  );
}

const styles = StyleSheet.create({
  content: { padding: scaleWidth(20) },
  field: { marginTop: scaleHeight(36) },
  dimmed: { opacity: 0.6 },
  button: { marginTop: scaleHeight(30) },
  busy: { marginVertical: scaleHeight(50) },
});
