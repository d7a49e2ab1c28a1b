import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Icons } from '@/components/icons/icons';
import { BaseInput } from '@/components/inputs/base_input';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { toFixed } from '@/services/trading/decimals';
import { i18n, phrase } from '@/translations';

type Props = {
  symbol: string;
  value: string;
  onChange: (text: string) => void;
  /** Makes the symbol a button. */
  onPressSymbol?: () => void;
  /** The smallest order, while the amount is below it. */
  minimum?: number;
  onFocus?: () => void;
  onBlur?: () => void;
};

const HIT_SLOP = { top: 10, bottom: 10 };

export function AmountField({ symbol, value, onChange, onPressSymbol, minimum, ...focus }: Props) {
  return (
    <BaseInput
      accessibilityLabel={i18n.t('spoken:amount_in', { symbol })}
      label={phrase('Order size')}
      placeholder={phrase('0')}
      keyboardType="numeric"
      addCommasToValue
      autoComplete="off"
      value={value}
      onChangeText={onChange}
      wrapperStyle={styles.field}
      {...focus}
      hintMessage={minimum ? phrase(`Minimum quantity: ${toFixed(minimum)}`) : ''}
    >
      {onPressSymbol ? (
        <TouchableOpacity
          accessibilityLabel={i18n.t('spoken:asset', { symbol })}
          accessibilityRole="button"
          activeOpacity={0.7}
          hitSlop={HIT_SLOP}
          onPress={onPressSymbol}
          style={[styles.badge, styles.chooser]}
        >
          <BaseText style={styles.symbol}>{symbol}</BaseText>
          <Icons name="simple_arrow_down" size={8} color={COLORS.PICTON_BLUE} />
        </TouchableOpacity>
      ) : (
        <View style={styles.badge}>
          <BaseText style={styles.symbol}>{symbol}</BaseText>
        </View>
      )}
    </BaseInput>
  );
}

const styles = StyleSheet.create({
  field: { minHeight: scaleHeight(64) }, // the hint comes and goes without moving what is below
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleWidth(8),
    minWidth: scaleWidth(76),
    height: scaleHeight(32),
    marginLeft: scaleWidth(10),
    paddingHorizontal: scaleWidth(12),
    borderRadius: scaleHeight(8),
    backgroundColor: COLORS.CATSKILL,
  },
  chooser: { backgroundColor: COLORS.PICTON_BLUE_01 },
  symbol: { fontFamily: FONTS.SEMI, fontSize: scaleFont(14), lineHeight: scaleFont(18) },
});
