import { StyleSheet, View } from 'react-native';
import { BaseInput } from '@/components/inputs/base_input';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, TEXT } from '@/config/theme';
import { platformOS } from '@/platform/os';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';

type Props = {
  label: AnyText;
  symbol: string;
  /** Amount without commas. `onChange` is called with an amount in the same format. */
  value: string;
  decimals?: number;
  onChange: (text: string) => void;
  /** True to reserve space for a hint below the field. */
  hasHint?: boolean;
  hint?: AnyText;
};

const MAX_LENGTH = 10;

/** Field for an amount of an order, followed by the symbol of its currency. */
export const AmountField = ({ label, symbol, value, decimals, onChange, hasHint, hint }: Props) => (
  <BaseInput
    accessibilityLabel={i18n.t('spoken:amount_of', { amount: i18n.t(label), symbol })}
    addCommasToValue
    autoComplete="off"
    decimals={decimals}
    hintMessage={hint}
    keyboardType={platformOS.isIOS ? 'decimal-pad' : 'numeric'}
    label={label}
    maxLength={MAX_LENGTH}
    onChangeText={onChange}
    placeholder="common:zero"
    value={value}
    wrapperStyle={hasHint && styles.hinted}
  >
    <View style={styles.badge}>
      <BaseText style={styles.symbol}>{symbol}</BaseText>
    </View>
  </BaseInput>
);

const styles = StyleSheet.create({
  hinted: { minHeight: scaleHeight(62) }, // reserves space for a hint, so that nothing moves when it appears
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: scaleWidth(60),
    height: scaleHeight(32),
    marginLeft: scaleWidth(10),
    paddingHorizontal: scaleWidth(12),
    borderRadius: scaleHeight(8),
    backgroundColor: COLORS.CATSKILL,
  },
  symbol: { ...TEXT.label, fontFamily: FONTS.SEMI },
});
