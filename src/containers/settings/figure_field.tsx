import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { FigureInput } from '@/shared/money/amount_entry/figure_input';
import { i18n, type TextKey } from '@/translations';

type Props = {
  label: TextKey;
  value: string;
  onChange: (text: string) => void;
  decimals?: number;
  /** True to separate thousands with commas. */
  isGrouped?: boolean;
  /** Unit of the number, shown below the field. */
  unit?: ReactNode;
};

/** Large text field for the main number of a form, such as an amount. */
export const FigureField = ({ label, value, onChange, decimals, isGrouped, unit }: Props) => (
  <View style={styles.entry}>
    <BaseText capitalize textKey={label} style={styles.label} />
    <FigureInput
      accessibilityLabel={i18n.t(label)}
      returnKeyType="done"
      addCommasToValue={isGrouped}
      decimals={decimals}
      value={value}
      onChangeText={onChange}
    />
    {unit}
  </View>
);

const styles = StyleSheet.create({
  entry: { alignItems: 'center', paddingTop: scaleHeight(16) },
  label: { ...TEXT.caption, fontFamily: FONTS.MEDIUM, color: INK.quiet },
});
