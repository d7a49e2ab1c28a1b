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
  /** Without commas, like what `onChange` gets. */
  value: string;
  decimals?: number;
  onChange: (text: string) => void;
  /** The field has room for one below. */
  hasHint?: boolean;
  hint?: AnyText;
};

const MAX_LENGTH = 10;

/** An amount of an order, and what it is counted in. */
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
  hinted: { minHeight: scaleHeight(62) }, // the hint comes and goes without moving what is below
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
