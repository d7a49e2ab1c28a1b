import { type PropsWithChildren, type ReactNode, useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { CODE_LENGTH, CodeField } from '@/components/inputs/code_field';
import { PasteButton } from '@/components/inputs/paste_button';
import { useClipboardOffer } from '@/components/inputs/use_clipboard_offer';
import { BaseText } from '@/components/text/base_text';
import { headingStyles } from '@/components/text/heading_styles';
import { animateLayout } from '@/platform/layout_animation';
import { scaleHeight } from '@/platform/scale';
import type { TextKey } from '@/translations';
import { AuthPage } from './auth_page';

type Props = PropsWithChildren<{
  title: TextKey;
  /**
   * Sends the entered code to the back end. Called as soon as the code is complete, and when the user submits the code
   * again. Must not reject.
   */
  submit: (code: string) => Promise<unknown>;
  /**
   * Text of the button that submits the entered code again, for example after a connection error. The button appears
   * once the user has entered a complete code.
   */
  submitText: TextKey;
  /**
   * True to offer the paste button even after the user has entered a complete code. Two-factor codes need this, because
   * they change while the page is open.
   */
  canPasteAgain?: boolean;
  /** Content below the code field, for users who haven't received a code. */
  footer: ReactNode;
}>;

/** Page with a text field for a verification code. The children explain where to find the code. */
export function CodePage({ title, submit, submitText, canPasteAgain, footer, children }: Props) {
  const field = useRef<TextInput>(null);
  const isBusy = useRef(false);
  const [code, setCode] = useState('');
  const [wasComplete, setWasComplete] = useState(false);
  const isPasteOffered = useClipboardOffer(field, { code, onChange: animateLayout });

  const send = async (typed: string) => {
    if (isBusy.current) return;
    isBusy.current = true;
    await submit(typed);
    isBusy.current = false;
  };
  const change = (text: string) => {
    setCode(text);
    if (text.length !== CODE_LENGTH) return;
    Keyboard.dismiss();
    animateLayout();
    setWasComplete(true);
    void send(text);
  };

  return (
    <AuthPage>
      <BaseText accessibilityRole="header" textKey={title} style={headingStyles.title} />
      {children}
      <CodeField refProp={field} value={code} onChangeText={change} wrapperStyle={styles.field} />
      <View style={styles.footer}>
        {wasComplete ? <BaseButton gradient text={submitText} onPress={() => send(code)} /> : null}
        {isPasteOffered && (canPasteAgain || !wasComplete) ? (
          <PasteButton field={field} onPaste={change} />
        ) : null}
        {footer}
      </View>
    </AuthPage>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: scaleHeight(50) },
  footer: { marginTop: 'auto', paddingTop: scaleHeight(30), gap: scaleHeight(10) },
});
