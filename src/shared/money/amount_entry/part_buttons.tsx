/*
 * Draws a row of equally wide buttons, one for each entry of `PARTS`, and passes the pressed entry
 * to `choose`. The balance is not known here: the caller turns the part into an amount, as
 * `AmountFooter` does with `getPartOfBalance`.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { phrase } from '@/translations';

/**
 * Fractions of 1, which also serve as React keys and so must be unique. The label is the fraction
 * times 100, so 0.25 gives "25%". Check the label of a new entry: 0.07 * 100, for example, gives
 * 7.000000000000001.
 */
const PARTS = [0.25, 0.5, 0.75, 1];

type Props = { choose: (part: number) => unknown; disabled?: boolean };

/** Buttons for 25%, 50%, 75% and 100% of the balance. */
export const PartButtons = ({ choose, disabled }: Props) => (
  <View style={styles.parts}>
    {PARTS.map((part) => (
      <TouchableOpacity
        key={part}
        accessibilityRole="button"
        activeOpacity={0.7}
        disabled={disabled}
        onPress={() => choose(part)}
        style={styles.part}
      >
        <BaseText textKey={phrase(`${part * 100}%`)} style={styles.label} />
      </TouchableOpacity>
    ))}
  </View>
);

const styles = StyleSheet.create({
  parts: { flexDirection: 'row', gap: scaleWidth(8) },
  part: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: 44,
    borderRadius: scaleHeight(10),
    backgroundColor: COLORS.MYSTIC_05, // This colour is visible on both white and grey pages.
  },
  label: { ...TEXT.label, color: INK.quiet },
});
