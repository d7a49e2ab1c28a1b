import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Logo } from '@/components/list_items/base_row/logo';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';
import type { Unit } from '@/utils/amount_text';
import type { BigNumber } from '@/utils/decimal';

type Props = {
  label: TextKey;
  of: Unit;
  /** Image of the asset. */
  icon?: string;
  /** Undefined until the amount is known. Until then, a dash is shown. */
  amount?: BigNumber.Value;
  style?: StyleProp<ViewStyle>;
};

/** Centred amount with a label, such as a balance or a price. */
export const LabelledAmount = (props: Props) => {
  const { label, of, icon, amount, style } = props;
  return (
    <View accessible style={[styles.place, style]}>
      <BaseText capitalize textKey={label} style={styles.label} />
      <View style={styles.amount}>
        <Logo uri={icon} size={20} />
        <AmountText of={of} style={styles.figure}>
          {amount}
        </AmountText>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: scaleHeight(8) },
  label: { ...TEXT.caption, fontFamily: FONTS.MEDIUM, color: INK.quiet },
  amount: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  figure: { ...TEXT.row, fontFamily: FONTS.SEMI },
});
