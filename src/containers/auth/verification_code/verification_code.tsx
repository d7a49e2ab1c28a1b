/*
 * Takes the two-factor code in a single field and signs in as soon as the code is complete. Typed
 * and pasted text both pass through change, which stores it and starts signIn at full length; a
 * button allows another attempt with the same code. If signInWithCode reports a new user, the
 * function it supplies is kept until the biometric disclaimer closes, and is then called. The
 * reset dialog sits beside the page and keeps its state while hidden.
 */
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput, TouchableOpacity, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseInput } from '@/components/inputs/base_input';
import { BaseText } from '@/components/text/base_text';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { COLORS, FONTS, HIT_SLOP } from '@/config/theme';
import { readClipboard } from '@/platform/clipboard';
import { animateLayout } from '@/platform/layout_animation';
import { platformOS } from '@/platform/os';
import { isNotchDevice, scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { BioAuthDisclaimer } from '../biometric_disclaimer/bio_auth_disclaimer';
import { offerBiometrics } from '../session/enrol_biometrics';
import { signInWithCode } from '../session/sign_in_with_code';
import { useClipboardOffer } from '../session/use_clipboard_offer';
import { ResetVerificationModal } from '../two_factor_reset/reset_verification_modal';

/**
 * Length at which the code is sent without a press: "12345" is just stored, while "123456" is
 * stored and submitted.
 */
const LENGTH = 6;

/** Takes the two-factor code that a password sign-in asks for. */
export function VerificationCode() {
  const appStore = useStores();
  const field = useRef<TextInput>(null);
  // A ref rather than state, because its new value counts at once. A second press that comes
  // before the next render is already turned away.
  const isBusy = useRef(false);
  const [code, setCode] = useState('');
  // Turns true at the first complete code and isn't set back, so the continue button stays even
  // while the user corrects the code.
  const [wasComplete, setWasComplete] = useState(false);
  const [isResetting, setIsResetting] = useState(false);
  /** Lets in whoever has answered the disclaimer. */
  const [enter, setEnter] = useState<() => void>();
  const isPasteOffered = useClipboardOffer(field);

  const signIn = async (typed: string) => {
    if (isBusy.current) return;
    isBusy.current = true;
    // The wrapper around open is needed because React treats a function passed to a state setter
    // as an updater and would call it straight away.
    await signInWithCode(appStore, { code: typed, onNewUser: (open) => setEnter(() => open) });
    isBusy.current = false;
  };
  const change = (text: string) => {
    setCode(text);
    // Shorter and longer texts stop here: they are shown in the field but don't start a sign-in.
    if (text.length !== LENGTH) return;
    Keyboard.dismiss();
    animateLayout();
    setWasComplete(true);
    // Passes the text itself, because the code constant still holds the previous value until the
    // next render.
    signIn(text);
  };

  // The paste button needs both the clipboard offer and an empty field, so it goes away with the
  // first character. Pasting runs the same change as typing, so a complete code from the clipboard
  // is submitted at once.
  return (
    <View style={styles.screen}>
      <BaseWrapper
        backButton
        bounces={false}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        <BaseText accessibilityRole="header" textKey="sign_in:2FA" style={styles.title} />
        <BaseText textKey="sign_in:2FADescription" style={styles.description} />
        <BaseInput
          refProp={field}
          accessibilityLabel="Code"
          placeholder=""
          value={code}
          onChangeText={change}
          keyboardType="number-pad"
          autoCapitalize="none"
          returnKeyType="next"
          style={styles.code}
        />
        <View style={styles.footer}>
          {wasComplete ? <BaseButton gradient text="common:continue" onPress={() => signIn(code)} /> : null}
          <TouchableOpacity
            accessibilityRole="button"
            activeOpacity={0.7}
            hitSlop={HIT_SLOP.REGULAR}
            onPress={() => setIsResetting(true)}
            style={styles.reset}
          >
            <BaseText textKey="verification_code:reset_2fa" style={styles.link} />
          </TouchableOpacity>
          {isPasteOffered && !code ? (
            <BaseButton
              gradient
              text="common:paste_from_clipboard"
              onPress={() => readClipboard().then(change)}
            />
          ) : null}
        </View>
      </BaseWrapper>
      <ResetVerificationModal isVisible={isResetting} hide={() => setIsResetting(false)} />
      <BioAuthDisclaimer
        isVisible={Boolean(enter)}
        close={() => {
          // Hides the disclaimer before the sign-in goes on; the call below uses the function
          // captured by this render, which the update doesn't touch.
          setEnter(undefined);
          enter?.();
        }}
        onPress={() => offerBiometrics(appStore)}
      />
    </View>
  );
}

/**
 * The footer's automatic top margin takes up any free height above it and so pushes the buttons
 * towards the bottom of the page.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: {
    paddingTop: scaleHeight(platformOS.isIOS ? 110 : 85),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: scaleHeight(isNotchDevice ? 35 : 20),
  },
  title: { textAlign: 'center', fontFamily: FONTS.SEMI, fontSize: scaleFont(26), lineHeight: scaleFont(32) },
  description: {
    marginTop: scaleHeight(12),
    marginBottom: scaleHeight(50),
    textAlign: 'center',
    color: COLORS.WATERLOO,
    fontSize: scaleFont(15),
    lineHeight: scaleFont(21),
  },
  code: {
    minWidth: 0,
    height: scaleHeight(56),
    textAlign: 'center',
    fontSize: scaleFont(32),
    lineHeight: scaleFont(40),
  },
  footer: { marginTop: 'auto', paddingTop: scaleHeight(30) },
  reset: { alignSelf: 'center', marginVertical: scaleHeight(14) },
  link: {
    color: COLORS.PICTON_BLUE,
    fontFamily: FONTS.SEMI,
    fontSize: scaleFont(15),
    lineHeight: scaleFont(20),
  },
});
