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
  /** Gets a code as soon as it is complete, and whatever stands in the field when the button is pressed. Never rejects. */
  submit: (code: string) => Promise<unknown>;
  /** The text of that button, which comes with the first complete code. */
  submitText: TextKey;
  /** Whether an emptied field brings the offer to paste back after that. */
  canPasteAgain?: boolean;
  /** For whoever has no code. */
  footer: ReactNode;
}>;

/** A step that takes a code; its children say where that is to be found. */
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
