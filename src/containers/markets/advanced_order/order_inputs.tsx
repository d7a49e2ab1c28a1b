import { StyleSheet, View } from 'react-native';
import { BaseInput } from '@/components/inputs/base_input';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, TEXT } from '@/config/theme';
import { platformOS } from '@/platform/os';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { toFixed } from '@/services/trading/decimals';
import { OrderType } from '@/services/trading/order_vocabulary';
import { type AnyText, i18n, phrase, type TextKey } from '@/translations';
import { decimalOrZero } from '@/utils/decimal';
import { getSecondFieldLabel, getThirdFieldLabel } from './order_fields';
import type { useAdvancedOrder } from './use_advanced_order';

type Props = Pick<ReturnType<typeof useAdvancedOrder>, 'state' | 'market' | 'edit'>;

/** The amounts that the chosen type asks for. */
export function OrderInputs({ state, market, edit }: Props) {
  const { chosenOrderType, orderSize, secondField, thirdField } = state;
  const { minimumQuantity, product1Symbol, product2Symbol } = market.instrument;
  const isBelowMinimum = decimalOrZero(orderSize).lt(minimumQuantity);
  const second = getSecondFieldLabel(chosenOrderType);
  const third = getThirdFieldLabel(chosenOrderType);
  return (
    <View style={styles.fields}>
      <AmountInput
        label="advanced_trading:exchange_modal.order_size"
        symbol={product1Symbol}
        value={orderSize}
        onChange={(text) => edit({ orderSize: text })}
        hasHint
        hint={
          isBelowMinimum
            ? phrase(i18n.t('simple_trading:minimum', { amount: toFixed(minimumQuantity) }))
            : undefined
        }
      />
      {second ? (
        <AmountInput
          label={second}
          symbol={product2Symbol}
          value={secondField}
          onChange={(text) => edit({ secondField: text })}
        />
      ) : null}
      {third ? (
        <AmountInput
          label={third}
          symbol={chosenOrderType === OrderType.ReserveOrder ? product1Symbol : product2Symbol}
          value={thirdField}
          onChange={(text) => edit({ thirdField: text })}
        />
      ) : null}
    </View>
  );
}

type InputProps = {
  label: TextKey;
  symbol: string;
  value: string;
  onChange: (text: string) => void;
  /** The field has room for one below. */
  hasHint?: boolean;
  hint?: AnyText;
};

const MAX_LENGTH = 10;

const AmountInput = ({ label, symbol, value, onChange, hasHint, hint }: InputProps) => (
  <BaseInput
    accessibilityLabel={i18n.t('spoken:amount_of', { amount: i18n.t(label), symbol })}
    addCommasToValue
    autoComplete="off"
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
  fields: { gap: scaleHeight(26), marginTop: scaleHeight(10) },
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
