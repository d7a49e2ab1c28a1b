/*
 * Renders one amount field with its symbol as a badge at the end. The component keeps no text of
 * its own: typed text goes out through `onChange`, and the field shows whatever `value` comes
 * back. Both fields of the form use the same visible label, so the spoken label adds the symbol to
 * tell them apart.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { withOpener } from '@/components/buttons/opener';
import { Icons } from '@/components/icons/icons';
import { BaseInput } from '@/components/inputs/base_input';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';

type Props = {
  symbol: string;
  value: string;
  /**
   * Undefined when the pair has no market to take the number of decimals from.
   */
  decimals?: number;
  onChange: (text: string) => void;
  /** Opens the list of assets. If this function is set, the asset's symbol is a button. */
  onPressSymbol?: () => void;
  /** Message below the field, such as the minimum amount. */
  hint?: AnyText;
  /**
   * The two focus handlers are gathered by the rest parameter and handed to the input together. A
   * new prop that isn't destructured by name would reach the input the same way.
   */
  onFocus?: () => void;
  onBlur?: () => void;
};

/**
 * Extends the touch area above and below the low badge: a badge 32 high reacts over a height of
 * 52.
 */
const HIT_SLOP = { top: 10, bottom: 10 };

export function TradeAmount({
  symbol,
  value,
  decimals,
  onChange,
  onPressSymbol,
  hint = '',
  ...focus
}: Props) {
  return (
    <BaseInput
      accessibilityLabel={i18n.t('spoken:amount_in', { symbol })}
      label="advanced_trading:exchange_modal.order_size"
      placeholder="common:zero"
      keyboardType="numeric"
      addCommasToValue
      decimals={decimals}
      autoComplete="off"
      value={value}
      onChangeText={onChange}
      wrapperStyle={styles.field}
      {...focus}
      hintMessage={hint}
    >
      {onPressSymbol ? (
        <TouchableOpacity
          accessibilityLabel={i18n.t('spoken:asset', { symbol })}
          accessibilityRole="button"
          activeOpacity={0.7}
          hitSlop={HIT_SLOP}
          onPress={withOpener(onPressSymbol)}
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

/**
 * `chooser` comes after `badge` in the style list, so its background replaces the grey one and
 * marks the symbol as pressable.
 */
const styles = StyleSheet.create({
  field: { minHeight: scaleHeight(64) }, // reserves space for a hint, so that nothing moves when it appears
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
  symbol: { ...TEXT.label, fontFamily: FONTS.SEMI },
});
