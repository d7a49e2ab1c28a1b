/*
 * Joins a translated label and a value into one right-aligned text. The value is nested in the
 * label's text, so both flow as one paragraph and only colour and font set them apart.
 */
import { StyleSheet } from 'react-native';
import { COLORS, FONTS, INK_ON_DARK } from '@/config/theme';
import { i18n, type TextKey } from '@/translations';
import { BaseText } from '../../text/base_text';

type Props = {
  label: TextKey;
  value: string;
};

/** Shows a dimmed label followed by its value in white. */
export function Labelled({ label, value }: Props) {
  // The colon and the space belong to the dimmed part, so a label "Fee" becomes "Fee: ".
  const name = `${i18n.t(label)}: `;
  return (
    <BaseText style={styles.label}>
      {name}
      <BaseText style={styles.strong}>{value}</BaseText>
    </BaseText>
  );
}

const styles = StyleSheet.create({
  label: { textAlign: 'right', color: INK_ON_DARK.quiet },
  strong: { color: COLORS.WHITE, fontFamily: FONTS.SEMI },
});
