/*
 * Shows a translated header and text in the upper half of a sheet and a button in the lower half.
 * The button calls the same `hide` callback as the sheet, so the parent closes it in either case.
 */
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { Sheet } from '@/components/overlays/sheet';
import { BaseText } from '@/components/text/base_text';
import { SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';

/**
 * `header` is both the visible heading and the name of the sheet.
 */
type Props = { isVisible: boolean; hide: () => void; header: AnyText; text: AnyText };

/** Sheet with an error message. Not used by any screen yet. */
export const ErrorModal = ({ isVisible, hide, header, text }: Props) => (
  <Sheet isVisible={isVisible} hide={hide} name={header} height={SIZES.HEIGHT - scaleHeight(76)}>
    <View style={styles.half}>
      <BaseText textKey={header} style={styles.header} />
      <BaseText textKey={text} style={styles.text} />
    </View>
    <View style={styles.half}>
      <BaseButton gradient text="common:continue" onPress={hide} />
    </View>
  </Sheet>
);

/**
 * Two views share `half`. Their equal `flex` splits the height evenly, so a longer text doesn't
 * move the button until it outgrows its half.
 */
const styles = StyleSheet.create({
  half: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: scaleWidth(20) },
  header: {
    ...TEXT.heading,
    textAlign: 'center',
  },
  text: {
    ...TEXT.body,
    marginTop: scaleHeight(20),
    marginBottom: scaleHeight(50),
    textAlign: 'center',
  },
});
