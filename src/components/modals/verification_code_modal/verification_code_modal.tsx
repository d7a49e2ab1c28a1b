/*
 * Bottom sheet that collects a six-character code, opened by a flag in the shared `utilsStore`.
 * The code is typed or pasted from the clipboard, and the Continue button hands it over through
 * `closeModal(code)`; every other way out calls `closeModal()` without a code. Effects tie the
 * steps together: one reacts to a complete code, one clears the state after closing, and one
 * checks the clipboard whenever the sheet is open and the app is active.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseInput } from '@/components/inputs/base_input';
import { CloseButton } from '@/components/overlays/close_button';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { Sheet } from '@/components/overlays/sheet';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, SIZES } from '@/config/theme';
import { useAppState } from '@/listeners/use_app_state';
import { useKeyboard } from '@/listeners/use_keyboard';
import { readClipboard } from '@/platform/clipboard';
import { isNotchDevice, scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';

const LENGTH = 6;

/** The one place where a signed-in person gives a two-factor code; it knows nothing of what the code is for. */
export const VerificationCodeModal = observer(() => {
  // Reading the flag during the render of an `observer` is what makes the sheet follow the store.
  // `closeModal` is detached from the store here, so it has to work without the store as its
  // `this`.
  const { is2FAModalVisible: isVisible, closeModal } = useStores().utilsStore;
  const isActive = useAppState() === 'active';
  const { keyboardShown } = useKeyboard();
  const field = useRef<TextInput>(null);
  const [code, setCode] = useState('');
  // Set a moment after the code is complete. The Continue button waits for this and for the
  // keyboard to be gone.
  const [isReleased, setIsReleased] = useState(false);
  // True if the clipboard held text of the right length when last checked. The text itself isn't
  // kept: pressing the paste button reads the clipboard again.
  const [isOffered, setIsOffered] = useState(false);
  const [isFocused, setIsFocused] = useState(false);

  const isComplete = code.length === LENGTH;
  useEffect(() => {
    if (!isComplete) return;
    Keyboard.dismiss();
    // The delay starts when the sixth character arrives. If one is deleted after 200 ms, the
    // cleanup cancels the timer and it never fires.
    const timer = setTimeout(() => setIsReleased(true), 400);
    return () => clearTimeout(timer);
  }, [isComplete]);

  // every opening starts empty, whatever closed the last one
  useEffect(() => {
    if (!isVisible) return;
    // Runs when the flag turns false or the component unmounts. The code has already been passed
    // to `closeModal` as an argument by then, so clearing it here loses nothing.
    return () => {
      setCode('');
      setIsReleased(false);
      setIsOffered(false);
    };
  }, [isVisible]);

  // Depends on `isActive` so that a user who leaves to copy a code from another app is offered it
  // on return.
  useEffect(() => {
    if (!isVisible || !isActive) return;
    // Reading is asynchronous. The cleanup marks an outdated read, so that its result can't bring
    // back the offer after the sheet has closed.
    let isLatest = true;
    readClipboard().then((text) => {
      if (!isLatest) return;
      setIsOffered(text.length === LENGTH);
      // The paste button is hidden while the field has focus, so the focus is taken away to reveal
      // it.
      if (text.length === LENGTH) field.current?.blur();
    });
    return () => {
      isLatest = false;
    };
  }, [isVisible, isActive]);

  const change = (text: string) => {
    // Longer text is ignored as a whole, not cut: with "123456" in the field, "1234567" changes
    // nothing.
    if (text.length <= LENGTH) setCode(text);
  };

  // The close handlers are wrapped in arrow functions so that no press event can reach
  // `closeModal` in place of a code.
  return (
    <Sheet
      isVisible={isVisible}
      hide={() => closeModal()}
      name="verification_code:title"
      height={SIZES.HEIGHT - scaleHeight(76)}
      enterMs={250}
      exitMs={250}
      backdropExitMs={1}
    >
      <CloseButton onPress={() => closeModal()} style={styles.close} />
      <FittingScroll keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <BaseText accessibilityRole="header" textKey="verification_code:title" style={styles.title} />
        <BaseText textKey="sign_in:2FADescription" style={styles.description} />
        <BaseInput
          refProp={field}
          value={code}
          onChangeText={change}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          accessibilityLabel="Code"
          placeholder=""
          keyboardType="number-pad"
          autoComplete="one-time-code"
          autoCapitalize="none"
          returnKeyType="next"
          style={styles.code}
        />
      </FittingScroll>
      <View style={styles.footer}>
        {isReleased && !keyboardShown ? (
          <BaseButton gradient text="common:continue" onPress={() => closeModal(code)} />
        ) : null}
        {isOffered && !code && !isFocused ? (
          <BaseButton
            gradient
            text="common:paste_from_clipboard"
            onPress={() => readClipboard().then(change)}
          />
        ) : null}
      </View>
    </Sheet>
  );
});

/**
 * The footer sits outside the scrolling part, so its buttons stay put, with more space below them
 * on devices with a notch.
 */
const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end', marginRight: scaleWidth(20) },
  content: { paddingTop: scaleHeight(20), paddingHorizontal: scaleWidth(20) },
  title: {
    textAlign: 'center',
    fontFamily: FONTS.SEMI,
    fontSize: scaleFont(26),
    lineHeight: scaleFont(32),
  },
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
  footer: {
    paddingHorizontal: scaleWidth(20),
    paddingTop: scaleHeight(10),
    paddingBottom: scaleHeight(isNotchDevice ? 35 : 20),
  },
});
