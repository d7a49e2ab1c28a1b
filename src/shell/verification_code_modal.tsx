import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { CODE_LENGTH, CodeField } from '@/components/inputs/code_field';
import { PasteButton } from '@/components/inputs/paste_button';
import { useClipboardOffer } from '@/components/inputs/use_clipboard_offer';
import { CloseButton } from '@/components/overlays/close_button';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { Sheet } from '@/components/overlays/sheet';
import { BaseText } from '@/components/text/base_text';
import { headingStyles } from '@/components/text/heading_styles';
import { SIZES, TEXT } from '@/config/theme';
import { useKeyboard } from '@/listeners/use_keyboard';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';

/** Sheet in which signed-in users enter a two-factor code. All actions that require a code share it. */
export const VerificationCodeModal = observer(() => {
  const { is2FAModalVisible: isVisible, codePurpose, closeModal } = useStores().utilsStore;
  const { keyboardShown } = useKeyboard();
  const field = useRef<TextInput>(null);
  const [code, setCode] = useState('');
  const [canContinue, setCanContinue] = useState(false);
  const [isFocused, setIsFocused] = useState(false);

  const isOffered = useClipboardOffer(field, { code, isWanted: isVisible });

  const isComplete = code.length === CODE_LENGTH;
  useEffect(() => {
    if (!isComplete) return;
    Keyboard.dismiss();
    const timer = setTimeout(() => setCanContinue(true), 400);
    return () => clearTimeout(timer);
  }, [isComplete]);

  // Clears the code whenever the sheet closes, even if the user has closed it without submitting the code.
  useEffect(() => {
    if (!isVisible) return;
    return () => {
      setCode('');
      setCanContinue(false);
      // Reset `isFocused` here, because a text field that is unmounted while it has focus doesn't call `onBlur`.
      setIsFocused(false);
    };
  }, [isVisible]);

  return (
    <Sheet
      isVisible={isVisible}
      hasClose
      hide={() => closeModal()}
      name="verification_code:title"
      height={SIZES.HEIGHT - scaleHeight(76)}
      enterMs={250}
      exitMs={250}
      backdropExitMs={1}
    >
      <CloseButton onPress={() => closeModal()} style={styles.close} />
      <FittingScroll contentContainerStyle={styles.content}>
        <BaseText accessibilityRole="header" textKey="verification_code:title" style={headingStyles.title} />
        <BaseText textKey="sign_in:2FADescription" style={headingStyles.text} />
        {codePurpose ? <BaseText style={styles.purpose}>{codePurpose}</BaseText> : null}
        <CodeField
          refProp={field}
          value={code}
          onChangeText={setCode}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          wrapperStyle={styles.code}
        />
      </FittingScroll>
      <View style={styles.footer}>
        {canContinue && !keyboardShown ? (
          <BaseButton gradient text="common:continue" onPress={() => closeModal(code)} />
        ) : null}
        {isOffered && !isFocused ? <PasteButton field={field} onPaste={setCode} /> : null}
      </View>
    </Sheet>
  );
});

const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end', marginRight: scaleWidth(20) },
  content: { paddingTop: scaleHeight(20), paddingHorizontal: scaleWidth(20) },
  purpose: { ...TEXT.row, marginTop: scaleHeight(20), textAlign: 'center' },
  code: { marginTop: scaleHeight(50) },
  footer: {
    paddingHorizontal: scaleWidth(20),
    paddingTop: scaleHeight(10),
    paddingBottom: SIZES.SHEET_FOOT,
  },
});
