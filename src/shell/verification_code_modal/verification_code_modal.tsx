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

/** The one place where a signed-in person gives a two-factor code; it knows what the code is for only as a text. */
export const VerificationCodeModal = observer(() => {
  const { is2FAModalVisible: isVisible, codePurpose, closeModal } = useStores().utilsStore;
  const { keyboardShown } = useKeyboard();
  const field = useRef<TextInput>(null);
  const [code, setCode] = useState('');
  const [isReleased, setIsReleased] = useState(false);
  const [isFocused, setIsFocused] = useState(false);

  const isOffered = useClipboardOffer(field, { code, isWanted: isVisible });

  const isComplete = code.length === CODE_LENGTH;
  useEffect(() => {
    if (!isComplete) return;
    Keyboard.dismiss();
    const timer = setTimeout(() => setIsReleased(true), 400);
    return () => clearTimeout(timer);
  }, [isComplete]);

  // every opening starts empty, whatever closed the last one
  useEffect(() => {
    if (!isVisible) return;
    return () => {
      setCode('');
      setIsReleased(false);
      setIsFocused(false); // a field that goes with the focus doesn't tell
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
        {isReleased && !keyboardShown ? (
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
