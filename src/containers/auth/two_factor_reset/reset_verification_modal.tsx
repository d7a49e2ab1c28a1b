/*
 * Shows the dialog in which a user asks for a reset of two-factor codes: first an email address,
 * then the six-character code mailed to it. The state lives in useTwoFactorReset; the fields here
 * write to it through change, and the buttons start its requests. A failed request puts its reason
 * under the field it concerns. When a code is confirmed, the hook opens the page from the reply
 * and calls hide a few seconds later. Closing the overlay by its own means just hides it, while
 * the cross also clears the state.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseInput } from '@/components/inputs/base_input';
import { CloseButton } from '@/components/overlays/close_button';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { InPlaceOverlay } from '@/components/overlays/in_place_overlay';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, SIZES } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { phrase } from '@/translations';
import { getEmailValidationError } from '../validators';
import { useTwoFactorReset } from './use_two_factor_reset';

const EMAIL_LENGTH = 64;
/**
 * Serves both as the limit of the field and as the length that enables the submit button, so the
 * two can't drift apart: with 5 characters the button is disabled, with 6 it is enabled.
 */
const CODE_LENGTH = 6;

/**
 * The parent owns visibility. It should keep this component mounted while hidden, because the
 * typed values live in the hook's state and would be lost on unmounting.
 */
type Props = { isVisible: boolean; hide: () => void };

/** For whoever has lost their authenticator. What was typed stays until the cross is pressed. */
export function ResetVerificationModal({ isVisible, hide }: Props) {
  const reset = useTwoFactorReset(hide);
  const { stage, email, emailError, code, codeError, loading, change } = reset;
  // Worked out again on each render, unlike emailError, which is set on blur or by a failed
  // request. The button can therefore be disabled before a message appears under the field.
  const isEmailValid = !getEmailValidationError(email);

  // Stage 2 appears as soon as sendCode starts, before the reply arrives; a failure leads back to
  // stage 1. The address is locked in stage 2 because submitCode sends it along with the code.
  const step = (
    <>
      <BaseText textKey={stage === 1 ? ASK : WAIT} style={styles.text} />
      <BaseInput
        label="sign_up:email_label"
        placeholder="sign_up:email_placeholder"
        value={email}
        onChangeText={(text) => change({ email: text })}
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
          text={phrase('Send code')}
          onPress={reset.sendCode}
          style={styles.button}
        />
      ) : (
        <>
          <BaseInput
            label={phrase('6-DIGIT CODE')}
            placeholder=""
            value={code}
            onChangeText={(text) => change({ code: text })}
            onFocus={() => change({ codeError: '' })}
            errorMessage={codeError}
            maxLength={CODE_LENGTH}
            keyboardType="number-pad"
            autoCapitalize="none"
            returnKeyType="done"
            wrapperStyle={styles.field}
          />
          <BaseButton
            gradient
            disabled={!isEmailValid || code.length !== CODE_LENGTH}
            text={phrase('Submit code')}
            onPress={reset.submitCode}
            style={styles.button}
          />
        </>
      )}
    </>
  );

  // Loading is set by submitCode alone, and the spinner then takes the place of the whole step.
  // The cross stays outside that switch, so it works during a request: startOver raises the
  // request number, and the late reply is ignored.
  return (
    <InPlaceOverlay
      isVisible={isVisible}
      hide={hide}
      name="verification_code:reset.title"
      fades
      enterMs={100}
      exitMs={100}
    >
      <View style={styles.card}>
        <FittingScroll contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          <BaseText accessibilityRole="header" textKey="verification_code:reset.title" style={styles.title} />
          {loading ? (
            <ActivityIndicator
              accessibilityLabel="Please wait"
              color={COLORS.PICTON_BLUE}
              size="large"
              style={styles.busy}
            />
          ) : (
            step
          )}
        </FittingScroll>
        <CloseButton onPress={reset.startOver} style={styles.close} />
      </View>
    </InPlaceOverlay>
  );
}

const ASK = phrase('Please enter your email');
const WAIT = phrase(
  'Please wait for a 6-digit verification code to be delivered to your email. Don’t guess the verification code as you may be locked out for a period of time.',
);

/**
 * The card may shrink, so that long content scrolls inside it. The title's right margin keeps its
 * text clear of the cross, which is positioned over the card's corner.
 */
const styles = StyleSheet.create({
  card: {
    flexShrink: 1,
    alignSelf: 'center',
    width: SIZES.WIDTH - scaleWidth(40),
    marginVertical: scaleHeight(20),
    borderRadius: scaleHeight(14),
    backgroundColor: COLORS.WHITE,
  },
  content: { padding: scaleWidth(20) },
  title: {
    marginRight: scaleHeight(40),
    fontFamily: FONTS.SEMI,
    fontSize: scaleFont(20),
    lineHeight: scaleFont(26),
  },
  text: {
    marginTop: scaleHeight(12),
    color: COLORS.WATERLOO,
    fontSize: scaleFont(14),
    lineHeight: scaleFont(20),
  },
  field: { marginTop: scaleHeight(36) },
  dimmed: { opacity: 0.6 },
  button: { marginTop: scaleHeight(30) },
  busy: { marginVertical: scaleHeight(50) },
  close: { position: 'absolute', top: scaleHeight(15), right: scaleHeight(15) },
});
