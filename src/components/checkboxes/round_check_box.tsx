/*
 * Draws a row with a round box and an optional label, and leaves the checked state to the caller.
 * A press only reports through `onPress`; the fill, tick and label colour follow `isChecked` on
 * the next render.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { COLORS, HIT_SLOP, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { BaseText } from '../text/base_text';
import { type CheckBoxProps, checkBoxStyles, Tick } from './check_box_parts';

type Props = Pick<CheckBoxProps, 'text' | 'isChecked' | 'onPress' | 'hitSlop' | 'disabled'> & {
  /** True for a single checkbox, which the user can uncheck with a second press. False for a radio button. */
  isStandalone?: boolean;
};

/** Round checkbox or radio button with a label. */
export function RoundCheckBox({
  text,
  isChecked,
  onPress,
  hitSlop = HIT_SLOP.REGULAR,
  disabled,
  isStandalone,
}: Props) {
  // Without `isStandalone`, the row is announced as a radio button, so a checkbox has to set it
  // explicitly.
  return (
    <TouchableOpacity
      accessibilityLabel={text && i18n.t(text)}
      accessibilityRole={isStandalone ? 'checkbox' : 'radio'}
      activeOpacity={0.7}
      aria-checked={isChecked}
      disabled={disabled}
      hitSlop={hitSlop}
      onPress={onPress}
      style={styles.row}
    >
      <View style={[checkBoxStyles.box, styles.box, isChecked && styles.checkedBox]}>
        {isChecked ? <Tick /> : null}
      </View>
      {text ? (
        <BaseText
          capitalize
          onPress={onPress}
          textKey={text}
          style={[styles.label, isChecked && styles.checkedLabel]}
        />
      ) : null}
    </TouchableOpacity>
  );
}

/**
 * The radius of 12 is half the 24 of the shared box, and both use `scaleHeight`, so the box is a
 * circle on every screen. Changing one requires changing the other.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  box: { borderRadius: scaleHeight(12), backgroundColor: COLORS.CATSKILL },
  checkedBox: { backgroundColor: COLORS.PICTON_BLUE },
  label: {
    ...TEXT.label,
    marginLeft: scaleWidth(6),
    color: INK.quiet,
  },
  checkedLabel: { color: COLORS.MIRAGE },
});
