import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Logo } from '@/components/list_items/base_row/logo';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';
import { amountDigits } from '@/utils/amount_digits';
import { type BigNumber, decimalOrZero } from '@/utils/decimal';

type Props = {
  label: TextKey;
  symbol: string;
  /** The asset's picture. */
  icon?: string;
  /** A dash while it isn't known. */
  amount?: BigNumber.Value;
  decimals?: number;
  style?: StyleProp<ViewStyle>;
};

/** What there is of an asset, or what it costs, in the middle of a page. */
export const LabelledAmount = (props: Props) => {
  const { label, symbol, icon, amount, decimals = 2, style } = props;
  return (
    <View accessible style={[styles.place, style]}>
      <BaseText capitalize textKey={label} style={styles.label} />
      <View style={styles.amount}>
        <Logo uri={icon} size={20} />
        {amount === undefined ? (
          <BaseText textKey="common:none" style={TEXT.row} />
        ) : (
          <NumberText {...amountDigits(symbol, decimals)} suffix={` ${symbol}`} style={styles.figure}>
            {decimalOrZero(amount).dp(decimals)}
          </NumberText>
        )}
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
