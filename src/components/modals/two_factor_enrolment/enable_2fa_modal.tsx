import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { BaseButton } from '../../buttons/base_button';
import { CODE_LENGTH, CodeField } from '../../inputs/code_field';
import { CopyField } from '../../list_items/copy_field/copy_field';
import { cardStyles } from '../../overlays/card_styles';
import { CentredModal } from '../../overlays/centred_modal';
import { FittingScroll } from '../../overlays/fitting_scroll';
import { BaseText } from '../../text/base_text';

type Props = {
  /** The key for the authenticator app; empty until the engine has sent it. */
  value: string;
  /** Gets the first code that the app made of the key. */
  enable: (code: string) => void;
  isVisible: boolean;
  hide: () => void;
};

/** By then the sheet has left the screen. */
const CLEAR_MS = 500;

const abridged = (key: string) => `${key.slice(0, 11)}..${key.slice(-11)}`;

/** Shows a person their two-factor key, and takes a code as the proof that it has arrived in an app. */
export function Enable2faModal({ value, enable, isVisible, hide }: Props) {
  const [codeNumber, setCodeNumber] = useState('');
  const isComplete = codeNumber.length === CODE_LENGTH;

  useEffect(() => {
    if (isComplete) Keyboard.dismiss();
  }, [isComplete]);

  const confirm = () => {
    hide();
    enable(codeNumber);
    setTimeout(() => setCodeNumber(''), CLEAR_MS);
  };

  return (
    <CentredModal isVisible={isVisible} hide={hide} name="settings:enable_2fa.title">
      <FittingScroll contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <BaseText accessibilityRole="header" textKey="settings:enable_2fa.title" style={cardStyles.title} />
        <BaseText textKey="settings:enable_2fa.description" style={cardStyles.text} />
        <CopyField
          label="settings:enable_2fa.copy_label"
          value={value}
          placeholder={abridged(value)}
          style={styles.key}
        />
        <CodeField
          label="settings:enable_2fa.field_label"
          placeholder="settings:enable_2fa.field_placeholder"
          value={codeNumber}
          onChangeText={setCodeNumber}
          maxLength={CODE_LENGTH}
          style={styles.code}
        />
        <BaseButton
          gradient
          disabled={!isComplete}
          text="settings:enable_2fa.enable"
          onPress={confirm}
          style={styles.button}
        />
      </FittingScroll>
    </CentredModal>
  );
}

const styles = StyleSheet.create({
  content: { padding: scaleWidth(20), paddingTop: scaleHeight(22) },
  key: { width: '100%', marginBottom: scaleHeight(40) },
  code: { textAlign: 'center' },
  button: { marginTop: scaleHeight(30) },
});
