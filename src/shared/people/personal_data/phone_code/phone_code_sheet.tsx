/*
 * Collects one or two codes with a single field. If a two-factor code is required, the first press
 * of the button moves the entered code to `phoneCode` and empties the field, and the second press
 * submits both. Otherwise the first press submits at once. The step isn't stored separately but
 * follows from `phoneCode`, and closing the sheet resets both codes.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { CODE_LENGTH, CodeField } from '@/components/inputs/code_field';
import { useFocusAfter } from '@/components/inputs/use_focus_after';
import { CloseButton } from '@/components/overlays/close_button';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { Sheet } from '@/components/overlays/sheet';
import { BaseText } from '@/components/text/base_text';
import { headingStyles } from '@/components/text/heading_styles';
import { SIZES } from '@/config/theme';
import { useKeyboard } from '@/listeners/use_keyboard';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { PhoneBadge } from './phone_badge';
import { ResendRow } from './resend_row';

type Props = {
  isVisible: boolean;
  hide: () => void;
  /**
   * Called with the code that was sent to the phone, and with the two-factor code if one is required. This function
   * must also hide the sheet.
   */
  confirm: (phoneCode: string, twoFactorCode: string) => unknown;
  is2FARequired: boolean;
  /**
   * Time in milliseconds, on the scale of `Date.now()`, that is passed on to the row for
   * requesting another code.
   */
  resendFrom: number;
  resend: () => void;
};

const SETTLED_MS = 450;
/**
 * Both codes share one state object, so moving a code from the field to `phoneCode` is a single
 * update. This value also means the first step.
 */
const EMPTY = { code: '', phoneCode: '' };

/** Sheet for entering the code that was sent to the user's phone. Also asks for a two-factor code if required. */
export function PhoneCodeSheet({ isVisible, hide, confirm, is2FARequired, resendFrom, resend }: Props) {
  // The badge is left out while the keyboard is shown, which leaves more room for the field.
  const { keyboardShown } = useKeyboard();
  /** While the user enters the two-factor code, `phoneCode` keeps the code from the text message or call. */
  const [{ code, phoneCode }, setCodes] = useState(EMPTY);
  // Clears the codes when the sheet closes or unmounts, since the state would survive while the
  // sheet is merely hidden. This is also what returns the sheet to the first step after `confirm`
  // has hidden it.
  useEffect(() => {
    if (isVisible) return () => setCodes(EMPTY);
  }, [isVisible]);

  const field = useFocusAfter(SETTLED_MS, isVisible);
  // Reliable because the button is enabled only for a code of full length, so a stored phone code
  // is never empty.
  const isSecond = phoneCode !== '';
  // With a two-factor code, entering 123456 and then 654321 ends in `confirm('123456', '654321')`.
  // Without one, 123456 leads directly to `confirm('123456', '')`.
  const next = () => {
    // Emptying the field also disables the button again until the second code is complete.
    if (is2FARequired && !isSecond) setCodes({ code: '', phoneCode: code });
    else return isSecond ? confirm(phoneCode, code) : confirm(code, '');
  };
  // Names the sheet and fills its header, so both change with the step.
  const title = isSecond ? 'verification_code:2FA_title' : 'verification_code:title';
  return (
    <Sheet hasClose isVisible={isVisible} hide={hide} name={title} height={SIZES.HEIGHT * 0.95}>
      <CloseButton onPress={hide} style={styles.close} />
      <FittingScroll contentContainerStyle={styles.content}>
        {keyboardShown ? null : <PhoneBadge />}
        <BaseText accessibilityRole="header" textKey={title} style={headingStyles.title} />
        <BaseText
          textKey={isSecond ? 'verification_code:2FA_description' : 'verification_code:phone_description'}
          style={headingStyles.text}
        />
        <CodeField
          refProp={field}
          value={code}
          onChangeText={(text) => setCodes({ code: text, phoneCode })}
          wrapperStyle={styles.code}
        />
      </FittingScroll>
      <View style={styles.footer}>
        {isSecond ? null : <ResendRow resendFrom={resendFrom} resend={resend} />}
        <BaseButton
          gradient
          text="verify_identity:continue"
          disabled={code.length !== CODE_LENGTH}
          onPress={next}
        />
      </View>
    </Sheet>
  );
}

/**
 * The automatic top margin of the footer takes up the free height and pushes the buttons to the
 * bottom of the sheet.
 */
const styles = StyleSheet.create({
  close: { position: 'absolute', top: scaleHeight(20), right: scaleWidth(20), zIndex: 1 },
  content: { paddingTop: scaleHeight(30), paddingHorizontal: scaleWidth(20) },
  code: { marginTop: scaleHeight(30) },
  footer: {
    marginTop: 'auto',
    gap: scaleHeight(12),
    paddingTop: scaleHeight(10),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: scaleHeight(40),
  },
});
