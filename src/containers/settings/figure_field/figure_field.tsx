/*
 * Draws a caption, a large centred number input and an optional unit below each other. The
 * component holds no state: the text comes in as `value`, and each edit goes out through
 * `onChange`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { fittingSize } from '@/components/amount_entry/fitting_size';
import { BaseInput } from '@/components/inputs/base_input';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { i18n, type TextKey } from '@/translations';

type Props = {
  label: TextKey;
  /**
   * Kept as text, so unfinished input such as "1." isn't lost in a conversion to a number.
   */
  value: string;
  onChange: (text: string) => void;
  /** Shows thousands with commas. */
  isGrouped?: boolean;
  /** Stands below. */
  unit?: ReactNode;
};

/** The one number that a form is about. */
export const FigureField = ({ label, value, onChange, isGrouped, unit }: Props) => (
  <View style={styles.entry}>
    <BaseText capitalize textKey={label} style={styles.label} />
    <BaseInput
      accessibilityLabel={i18n.t(label)}
      placeholder="common:zero"
      keyboardType="numeric"
      returnKeyType="done"
      autoComplete="off"
      addCommasToValue={isGrouped}
      value={value}
      onChangeText={onChange}
      style={[styles.field, fittingSize(value, 62)]}
      placeholderStyle={fittingSize(value, 62)}
    />
    {unit}
  </View>
);

/**
 * The font size depends on the value, for the placeholder as well, while the height is fixed. The
 * unit below therefore stays in place as the user types.
 */
const styles = StyleSheet.create({
  entry: { alignItems: 'center', paddingTop: scaleHeight(16) },
  label: { ...TEXT.caption, fontFamily: FONTS.MEDIUM, color: INK.quiet },
  field: {
    height: scaleHeight(84),
    borderBottomWidth: 0,
    textAlign: 'center',
    color: COLORS.HAITI,
    fontFamily: FONTS.SEMI,
  },
});
