/*
 * Shows a sheet with two steps, the form and then its confirmation, and holds the state of both.
 * The form's button sets `showConfirm`, which swaps the content and removes the title. When the
 * sheet reports through `onHidden` that it's hidden, the first step returns.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CloseButton } from '@/components/overlays/close_button';
import { Sheet } from '@/components/overlays/sheet';
import { BaseText } from '@/components/text/base_text';
import { SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { SendConfirmation } from './send_confirmation';
import { SendForm } from './send_form';

type Props = { isVisible: boolean; hide: () => void };

const TITLE = 'contacts:send.title';

/**
 * Preview of a sheet for sending money to a contact. It sends nothing. To send money, users open a contact in the
 * address book. Not used by any screen yet.
 */
export function SendToModal({ isVisible, hide }: Props) {
  // Amount and note live here because the form unmounts when the confirmation replaces it.
  // `onHidden` doesn't clear them, so the text is still there on reopening as long as this
  // component stays mounted.
  const [value, setValue] = useState('');
  const [note, setNote] = useState('');
  // Reset in `onHidden` and not in `hide`, so pressing the close button doesn't itself switch the
  // content back to the form.
  const [showConfirm, setShowConfirm] = useState(false);
  return (
    <Sheet
      hasClose
      isVisible={isVisible}
      hide={hide}
      onHidden={() => setShowConfirm(false)}
      name={TITLE}
      height={SIZES.HEIGHT - scaleHeight(76)}
    >
      <View style={styles.header}>
        {showConfirm ? null : <BaseText accessibilityRole="header" textKey={TITLE} style={TEXT.title} />}
        <CloseButton onPress={hide} style={styles.close} />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {showConfirm ? (
          <SendConfirmation />
        ) : (
          <SendForm
            value={value}
            setValue={setValue}
            note={note}
            setNote={setNote}
            confirm={() => setShowConfirm(true)}
          />
        )}
      </ScrollView>
    </Sheet>
  );
}

/**
 * The automatic left margin keeps the close button at the right edge even when the title is gone.
 * `flexGrow` on the content gives the form the full height, which it needs to place its button at
 * the bottom.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: scaleWidth(20) },
  close: { marginLeft: 'auto' },
  content: { flexGrow: 1, padding: scaleWidth(20), paddingBottom: scaleHeight(30) },
});
